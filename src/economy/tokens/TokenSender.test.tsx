import { type Answer, network } from '@testing/network'
import { aScene, recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { userLogout } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { TokenSender } from './TokenSender'

const scenes = recordScenes()

const LIMITS = 'api/v5/getUserTokenInfo'

test.each<Answer>(['offline', { body: { data: null } }])(
  'an amount that was typed before the limits failed to load (%j) is never sent on',
  async (reply) => {
    store.dispatch(userLogout())
    network.plan({ [LIMITS]: 'hold' })
    await render(
      <Provider store={store}>
        <TokenSender scene={aScene()} />
      </Provider>,
    )
    const amount = () => screen.getByLabelText('Quelvor Coins')
    await fireEvent.changeText(amount(), '900')
    await act(async () => network.sent[0]?.answer(reply))
    network.plan({ [LIMITS]: { body: { data: { amount: 36, min_transfer_amount: 10 } } } })
    await fireEvent.press(screen.getByText('Try again'))
    expect(amount().props.value).toBe('0')
    await fireEvent.changeText(amount(), '20')
    await fireEvent.press(screen.getByText('Next'))
    expect(scenes.calls).toEqual([['push', 'validateWallet', { tokens: 20 }]])
  },
)
