import { recordScenes } from '@testing/scenes'
import { formOf } from './editor/campaignForm'
import { openPreview } from './openPreview'

const scenes = recordScenes()

test('an owner with an invalid name can still be shown', () => {
  openPreview(formOf(), { id: 3, name: { first: 'Iris' }, picture: 5 } as never)
  expect(scenes.calls).toMatchObject([['push', 'campaignPreview', { owner: { id: 3, name: '', picture: '' } }]])
})
