import { useEffect, useEffectEvent } from 'react'
import { useInstance, useStateOf } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { useTimeouts } from '@/core/useTimeouts'
import type { SceneProps } from '@/navigation/SceneRoute'
import { standardBar } from '@/navigation/standardBar'
import { useReloadOffer } from '@/navigation/useReloadOffer'
import { useSceneEvent } from '@/navigation/useSceneEvent'
import { Spinner } from '@/theme/Spinner'
import type { ProfileScenes } from '../scenes'
import { EditProfileForm } from './EditProfileForm'
import { ProfileEditor } from './ProfileEditor'

/** Edits the user's own profile and saves it as a whole. */
export function EditProfile({ onBack, scene }: ProfileScenes['editProfile'] & SceneProps) {
  const editor = useInstance(() => new ProfileEditor(scene, onBack))
  const form = useStateOf(editor)
  const { loading, saving, disabledButton } = form
  const after = useTimeouts()

  const load = async () => {
    const failure = await editor.load()
    if (failure) offerReload(failure)
  }
  const offerReload = useReloadOffer(scene, load)
  const begin = useEffectEvent(load)
  useEffect(() => {
    after(() => begin(), 300) // the scene has slid in by then
  }, [after])
  useSceneEvent(scene, 'onBack', () => {
    editor.goBack()
    return true
  })
  useEffect(() => {
    const back = loading ? standardBar.leftAction : { icon: 'back', action: editor.goBack }
    scene.setParams({
      leftAction: loading && saving ? {} : back,
      rightAction: [{ iconText: Strings.label_save, disabledButton, action: editor.save }],
    })
  }, [scene, editor, loading, saving, disabledButton])

  return loading ? <Spinner /> : <EditProfileForm form={form} editor={editor} />
}
