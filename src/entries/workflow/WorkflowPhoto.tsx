import { useEffect, useState } from 'react'
import { ScrollView, View } from 'react-native'
import { LoadFailed } from '@/components/LoadFailed'
import { APPROVED_PHOTO } from '@/core/AppConstants'
import { useInstance, useStateOf } from '@/core/Model'
import { useChange } from '@/core/useChange'
import { useOnMount } from '@/core/useOnMount'
import { CloseDisc } from '@/entries/CloseDisc'
import { WorkflowPhotoHeader } from '@/entries/WorkflowPhotoHeader'
import { openCampaignApproved, type WorkflowPopupParams } from '@/navigation/openers'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { useSceneEvent } from '@/navigation/useSceneEvent'
import { useAppState } from '@/store/useAppState'
import { Spinner } from '@/theme/Spinner'
import { WorkflowPhotoStyle as looks } from '@/theme/sheets/WorkflowPhotoStyle'
import { refreshLists, Workflow } from './Workflow'
import { hasCopy, WorkflowContent } from './WorkflowContent'
import { WorkflowPhotoPlaceholder } from './WorkflowPhotoPlaceholder'

interface Props extends WorkflowPopupParams, SceneProps {
  /** Changes when the scene is opened again. */
  random: number
}

/** The status of one of the user's entries before its approval, and the next steps. */
export function WorkflowPhoto(props: Props) {
  const [isInView, setInView] = useState(false)
  useSceneEvent(props.scene, 'onEnter', () => setInView(true))
  useSceneEvent(props.scene, 'onExit', () => setInView(false))
  useChange(props.random, refreshLists)
  return <Entry key={props.photo.id} {...props} isInView={isInView} />
}

function Entry({ photo, campaign, random, scene, isInView }: Props & { isInView: boolean }) {
  const workflow = useInstance(() => new Workflow({ photo, campaign }, scene))
  const { popup, isLoading, isOpeningInstagram } = useStateOf(workflow)
  const facebookInfo = useAppState((state) => state.userData.facebookInfo)
  const instagramInfo = useAppState((state) => state.userData.instagramInfo)
  const news = useAppState(({ pushNotification: { show, data } }) => (show ? data : null))

  useOnMount(workflow.load)
  useChange(random, workflow.load)
  useChange(news, () => {
    if (news?.data?.popup?.photo?.id !== photo.id) return
    workflow.load()
    refreshLists()
  })

  // Once the entry is approved, its results replace this scene.
  useEffect(() => {
    if (!isInView || popup?.type !== APPROVED_PHOTO) return
    Router.popTo('workflowPhoto') // closes the scenes above it
    scene.leave()
    openCampaignApproved(popup.photo.id)
  }, [isInView, popup, scene])

  if (isOpeningInstagram) return <Spinner style={looks.spinner} />
  return (
    <View style={looks.mainContainer}>
      <CloseDisc onPress={scene.leave} />
      {popup ? (
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={looks.fullSize}>
          <WorkflowPhotoHeader headerInfo={popup.photo} copy={hasCopy(popup.type)} />
          <WorkflowContent
            popup={popup}
            facebookInfo={facebookInfo}
            instagramInfo={instagramInfo}
            deletePhoto={workflow.deletePhoto}
            deleteVideo={workflow.deleteVideo}
            publishOnSocial={workflow.publish}
            verify={workflow.verify}
          />
        </ScrollView>
      ) : isLoading ? (
        <WorkflowPhotoPlaceholder />
      ) : (
        <LoadFailed onRetry={workflow.load} />
      )}
    </View>
  )
}
