import { network } from '@testing/network'
import { aScene, recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import type { MessageOptions } from '@/navigation/message'
import { getUploadContents, updateUploadContents } from '@/session/storedLists'
import { DeleteUser } from './DeleteUser'

const scenes = recordScenes()

test('pending uploads of a deleted account do not stay on the phone', async () => {
  GlobalState.set({ [GLOBAL_USER_ID]: 1 })
  await updateUploadContents({ photo: 'a.jpg', userId: 1 }, true)
  network.plan({ 'api/v5/requestDeleteUser': { body: { data: {} } } })
  await render(<DeleteUser account_name="ada" scene={aScene()} />)
  await fireEvent.press(screen.getByText('Delete Account'))
  const question = scenes.calls[0]?.[2] as MessageOptions
  await act(async () => question.onConfirm?.({ value: false, notShowMore: false }))
  await waitFor(async () => expect((await getUploadContents()).queue).toEqual([]))
})
