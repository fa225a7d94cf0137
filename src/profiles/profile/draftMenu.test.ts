import { aCampaign } from '@service/builders'
import { network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import type { OptionEntry } from '@/components/overlays/ActionSheetMenu'
import type { MessageOptions } from '@/navigation/message'
import { openDraftMenu } from './draftMenu'

const scenes = recordScenes()

test.each([true, false])('a draft disappears only if the service has deleted it: %s', async (success) => {
  const onDelete = jest.fn()
  openDraftMenu(aCampaign({ id: 7 }), { onDelete })
  const menu = scenes.calls[0]?.[2] as { blocks: OptionEntry[][] }
  menu.blocks
    .flat()
    .find(({ name }) => name === 'Delete')
    ?.callback?.()
  network.plan({ 'api/users/users-campaigns/7': { body: { success } } })
  const question = scenes.calls[1]?.[2] as MessageOptions
  await question.onConfirm?.({ value: false, notShowMore: false })
  expect(onDelete).toHaveBeenCalledTimes(success ? 1 : 0)
})
