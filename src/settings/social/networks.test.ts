import { networksOf, unlinked, withAccountButton } from './networks'

test('networks of any shape are read, and invalid ones are skipped', () => {
  expect(networksOf(null)).toEqual({})
  expect(networksOf([])).toEqual({})
  const { instagram, group, ...others } = networksOf({
    instagram: { socialName: 'Instagram', isLinked: 1, username: { en: 'me' }, infoBoxes: null, socialProps: 'none' },
    group: { isGroup: true, socials: { facebook: { isLinked: true }, broken: 'yes' } },
    broken: 3,
  })
  expect(others).toEqual({})
  expect(instagram).toEqual({ socialName: 'Instagram', isLinked: true, infoBoxes: [], socials: {} })
  expect(Object.keys(group?.socials ?? {})).toEqual(['facebook'])
})

test('a group is unlinked with all of its networks', () => {
  const { facebook, group } = networksOf({
    facebook: { socialName: 'Facebook', isLinked: true },
    group: { groupTitle: 'Both', isLinked: true, socials: { one: { socialName: 'One', isPending: true } } },
  })
  const names = (networks: object) => withAccountButton(networksOf(networks)).map(({ socialName }) => socialName)
  expect(names({ group, facebook })).toEqual(['One', 'Facebook'])
  const without = unlinked(group ?? {})
  expect(without.isLinked).toBe(false)
  expect(without.socials?.one).toMatchObject({ socialName: 'One', isLinked: false })
})
