import { PureComponent } from 'react'
import { Text, View } from 'react-native'
import { GeneralRulesService } from '@/campaign-detail/rules/GeneralRulesService'
import { RulesPage } from '@/campaign-detail/rules/RulesPage'
import { Story } from '@/campaign-detail/stories/Story'
import { CampaignCardLarge } from '@/campaigns/CampaignCardLarge'
import type { CampaignRecord } from '@/campaigns/records'
import { Sheet } from '@/components/overlays/Sheet'
import { Strings } from '@/core/Strings'
import { setDarkStatusBar, setLightStatusBar, setStatusBarHidden } from '@/core/statusBar'
import type { SceneProps } from '@/navigation/SceneRoute'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { PaddingFromTop } from '@/theme/sizes'
import type { CampaignPreviewParams } from '../records'
import { PreviewDetail } from './PreviewDetail'

type Step = 'INITIAL_TEMPLATE' | 'DETAIL_TEMPLATE' | 'RULES_TEMPLATE' | 'STORIES_TEMPLATE'

interface State {
  step: Step
  /** The story that is shown first, and the step that it was opened from. */
  story: { index: number; from: Step }
  isCovered: boolean
  generalRule?: string
}

const stepBefore: Partial<Record<Step, Step>> = {
  DETAIL_TEMPLATE: 'INITIAL_TEMPLATE',
  RULES_TEMPLATE: 'DETAIL_TEMPLATE',
  STORIES_TEMPLATE: 'DETAIL_TEMPLATE',
}

/** A user's campaign as others will meet it: its card, its detail, its rules and its stories. Nothing is saved. */
export class CampaignPreview extends PureComponent<CampaignPreviewParams & SceneProps, State> {
  state: State = { step: 'INITIAL_TEMPLATE', story: { index: 0, from: 'DETAIL_TEMPLATE' }, isCovered: false }
  private isGone = false
  /** What all steps draw. */
  private campaign: CampaignRecord = {
    ...this.props.campaign,
    title: this.props.title ?? '',
    description: this.props.description ?? undefined,
    detailPicture: this.props.picture,
    rules: this.props.rules,
    // Without an id it leads nowhere: the own profile's tab would close the editor with all that isn't saved.
    owner: this.props.owner && { ...this.props.owner, id: 0 },
    likesCount: '--',
    votesCount: '--',
    contentsCount: '--',
  }

  componentDidMount() {
    setDarkStatusBar()
    this.props.scene.onBack(this.stepBack)
    this.props.scene.onSight((isInSight) => this.setState({ isCovered: !isInSight }))
    GeneralRulesService.getRulesFromCampaign(this.campaign).then(
      (generalRule) => this.isGone || this.setState({ generalRule }),
      () => {}, // the rules do without
    )
  }

  componentDidUpdate(_: unknown, { step }: State) {
    const { step: next } = this.state
    if (step === next) return
    const isStory = next === 'STORIES_TEMPLATE'
    setStatusBarHidden(isStory)
    this.props.scene.setParams({ isBlack: isStory })
    if (isStory) setLightStatusBar()
    else setDarkStatusBar()
  }

  componentWillUnmount() {
    this.isGone = true
    setStatusBarHidden(false)
  }

  private stepBack = () => {
    const before = stepBefore[this.state.step]
    if (before) this.show(before)
    return !!before
  }

  private show = (step: Step) => this.setState({ step })
  private showCard = () => this.show('INITIAL_TEMPLATE')
  private showDetail = () => this.show('DETAIL_TEMPLATE')

  private showStory = (index: number) =>
    this.setState(({ step: from }) => ({ step: 'STORIES_TEMPLATE', story: { index, from } }))

  private showSuggestions = () => (this.campaign.stories?.length ? this.showStory(0) : this.show('RULES_TEMPLATE'))

  private renderStep() {
    const { campaign } = this
    const { step, story, isCovered, generalRule } = this.state
    if (step === 'DETAIL_TEMPLATE') {
      return (
        <PreviewDetail
          campaign={campaign}
          tags={this.props.tags}
          onBack={this.showCard}
          onPressSuggestions={this.showSuggestions}
        />
      )
    }
    if (step === 'RULES_TEMPLATE') {
      return (
        <RulesPage
          campaign={campaign}
          generalRule={generalRule}
          headerStyle={styles.rulesHeader}
          onPress={this.showDetail}
          goToStoriesPreview={this.showStory}
        />
      )
    }
    if (step === 'STORIES_TEMPLATE') {
      return (
        <Story
          campaign={campaign}
          initialIndex={story.index}
          template={story.from}
          isCovered={isCovered}
          navigateTo={this.show}
          close={this.props.scene.leave}
        />
      )
    }
    return (
      <View style={styles.card}>
        <CampaignCardLarge {...campaign} id={0} widthScale={1.065} isPreview onPressCard={this.showDetail} />
      </View>
    )
  }

  render() {
    const isStory = this.state.step === 'STORIES_TEMPLATE'
    return (
      <Sheet
        scene={this.props.scene}
        title={Strings.label_campaign_preview}
        noHeader={isStory}
        style={isStory && styles.wholeWindow}
      >
        {!isStory && <Text style={[FontStyle.text_medium_12, styles.notice]}>{Strings.label_text_info_preview}</Text>}
        {this.renderStep()}
      </Sheet>
    )
  }
}

const styles = ScaledSheet.create({
  notice: {
    marginTop: '-10@s', // close to the title
    paddingVertical: '5@s',
    textAlign: 'center',
    color: Colors.white,
    backgroundColor: Colors.orange4,
  },
  card: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: '150@s' },
  rulesHeader: { paddingTop: 0 },
  wholeWindow: {
    height: 'auto',
    flexGrow: 1,
    marginTop: -PaddingFromTop,
    paddingBottom: 0,
    borderTopLeftRadius: 0,
    borderTopRightRadius: 0,
    backgroundColor: Colors.black_black,
  },
})
