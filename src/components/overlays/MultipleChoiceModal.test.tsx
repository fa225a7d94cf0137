import { network } from '@testing/network'
import { aScene } from '@testing/scenes'
import { fireEvent, render, screen } from '@testing-library/react-native'
import { MultipleChoiceModal } from './MultipleChoiceModal'

test.each([
  ['null', null, []],
  ['with a null among them', [null, { label: 'Spam', value: 'spam' }], ['spam']],
])('the sheet opens with what there is to choose: %s', async (_, choices, chosen) => {
  network.plan({ 'api/settings/multiple-choices/why': { body: { data: { title: 'Why?', subtitle: null, choices } } } })
  const choose = jest.fn()
  await render(<MultipleChoiceModal template="why" buttons={[{ text: 'Report', onPress: choose }]} scene={aScene()} />)
  expect(await screen.findByText('Why?')).toBeTruthy()
  for (const radio of screen.queryAllByRole('radio')) await fireEvent.press(radio)
  await fireEvent.press(screen.getByText('Report'))
  expect(choose.mock.calls.flat()).toEqual(chosen)
})
