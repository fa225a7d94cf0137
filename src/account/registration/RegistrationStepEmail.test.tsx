import { network } from '@testing/network'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { RegistrationStepEmail } from './RegistrationStepEmail'

const CHECK = 'api/v5/checkEmailExistence'
const onPress = jest.fn()
const next = () => fireEvent.press(screen.getByRole('button', { name: 'Continue' }))

const show = (props: { email: string; isRequired: boolean }) =>
  render(<RegistrationStepEmail {...props} withPassword={false} onChange={() => {}} onPress={onPress} />)

afterEach(() => jest.restoreAllMocks())
beforeEach(() => onPress.mockClear())

test('an address changed while the service checks it is checked itself', async () => {
  network.plan({ [CHECK]: 'hold' })
  await show({ email: 'old@example.com', isRequired: true })
  await next()
  await fireEvent.changeText(screen.getByLabelText('Email'), 'new@example.com')
  await act(async () => network.sent[0]?.answer({ body: { success: true, data: {} } }))
  expect(onPress).not.toHaveBeenCalled()

  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 1000) // past the pause between two presses
  await next()
  await act(async () => network.sent[1]?.answer({ body: { success: true, data: {} } }))
  expect(onPress).toHaveBeenCalledWith({ email: 'new@example.com', password: '' })
})

test('without an address an optional step goes on once the service agrees', async () => {
  network.plan({ [CHECK]: { body: { success: true, data: {} } } })
  await show({ email: '', isRequired: false })
  expect(screen.getByText(/Not compulsory/)).toBeTruthy()
  await next()
  expect(network.sent[0]?.query).toEqual([
    ['email', ''],
    ['isRequired', 'false'],
  ])
  expect(onPress).toHaveBeenCalledWith({ email: '', password: '' })
})
