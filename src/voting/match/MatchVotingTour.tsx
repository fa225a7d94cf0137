import { createRef, PureComponent } from 'react'
import { View } from 'react-native'
import Good_job from '@/assets/Good_job.webp'
import logo from '@/assets/logo_quelvor_small.webp'
import Piu_tutorial from '@/assets/Piu_tutorial.webp'
import Skip_new from '@/assets/Skip_new.webp'
import { matchTourPictures } from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import { setLightStatusBar } from '@/core/statusBar'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { preloadImages } from '@/platform/RemoteImage'
import { updateUserDataKey } from '@/session/session'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'
import type { MatchPair } from '../records'
import { MatchButtons } from './MatchButtons'
import { MatchItem } from './MatchItem'
import type { MatchVotingParams } from './MatchVoting'
import { type MaskContent, TourMask } from './TourMask'

const steps: Record<State['tourStep'], MaskContent> = {
  1: {
    title: Strings.label_match_tour_title_1,
    text: Strings.label_match_tour_text_1,
    image: logo,
    buttonText: Strings.label_match_tour_button_1,
  },
  2: {
    title: Strings.label_match_tour_title_2,
    text: Strings.label_match_tour_text_2,
    image: Skip_new,
    buttonText: Strings.label_match_tour_button_2,
  },
  3: {
    title: Strings.label_match_tour_title_4,
    text: Strings.label_match_tour_text_4,
    image: Piu_tutorial,
    imageSize: 'medium',
    buttonText: Strings.label_match_tour_button_4,
  },
  4: {
    title: Strings.label_match_tour_title_3,
    text: Strings.label_match_tour_text_3,
    image: Good_job,
    imageSize: 'medium',
    buttonText: Strings.label_match_tour_button_3,
  },
}

const demoPair = (number: number) =>
  matchTourPictures.slice(2 * number, 2 * number + 2).map((picture) => ({ photoId: number, picture })) as MatchPair

interface State {
  tourStep: 1 | 2 | 3 | 4
  showsMask: boolean
  darkened: 'first' | 'second' | null
}

/** Lets the user try out a match before the first real one. The service hears nothing of it. */
export class MatchVotingTour extends PureComponent<MatchVotingParams & SceneProps, State> {
  state: State = { tourStep: 1, showsMask: true, darkened: null }
  private pair = createRef<MatchItem>()

  componentDidMount() {
    this.props.scene.onEnter(setLightStatusBar)
    preloadImages(matchTourPictures)
    import('./MatchVoting').catch(() => {}) // its scene asks again
  }

  private async goTo(tourStep: 2 | 3) {
    await this.pair.current?.leave()
    this.setState({ tourStep, showsMask: true, darkened: null })
  }

  private vote = (first: boolean) => {
    const { tourStep, darkened } = this.state
    if (tourStep === 1 && !darkened) {
      this.setState({ darkened: first ? 'first' : 'second' })
      setTimeout(() => this.goTo(2), 1000)
    }
    return true
  }

  private skip = () => {
    if (this.state.tourStep === 2) this.goTo(3)
  }

  private pressMaskButton = () => {
    const { tourStep } = this.state
    if (tourStep < 3) return this.setState({ showsMask: false })
    if (tourStep === 3) {
      this.setState({ tourStep: 4 })
      return updateUserDataKey('notShowMatchTour', true)
    }
    Router.replace('matchVoting', { campaign: this.props.campaign })
  }

  render() {
    const { scene, campaign } = this.props
    const { tourStep, showsMask, darkened } = this.state
    const pair = Math.min(tourStep, 3)
    return (
      <View style={styles.screen}>
        <MatchItem
          key={pair}
          ref={this.pair}
          images={demoPair(pair - 1)}
          campaign={campaign}
          darkened={darkened}
          isTour
          onVote={this.vote}
        />
        <TourMask isShown={showsMask} {...steps[tourStep]} onPress={this.pressMaskButton} />
        <MatchButtons
          onClose={scene.leave}
          numberOfShuffles={6}
          showShuffleButton={tourStep !== 1}
          handlePressShuffle={this.skip}
        />
      </View>
    )
  }
}

const styles = ScaledSheet.create({ screen: { flex: 1, backgroundColor: Colors.totalBlack } })
