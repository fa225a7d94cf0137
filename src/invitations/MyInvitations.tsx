import { PureComponent } from 'react'
import { Image, ScrollView, Text, View } from 'react-native'
import picture from '@/assets/invite-friend.webp'
import { PlaceholderAnimated } from '@/components/PlaceholderAnimated'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { getCurrentDate } from '@/core/display'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { Gradient } from '@/platform/Gradient'
import { UserDataStorage } from '@/session/UserDataStorage'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { verticalScale } from '@/theme/scale'
import { Coin } from './Coin'
import { HowItWorks } from './HowItWorks'
import { InviteFriendStyle as looks } from './InviteFriendStyle'
import type { InviteInfoRecord } from './records'

interface Props {
  data: InviteInfoRecord | null
  loading: boolean
  /** The last load has failed: `data` may be old. */
  error: boolean
}

const codeColors = [Colors.linkGradientStart, Colors.rejectedRuleGradientEnd]

const openInvited = () => Router.push('invitedFriend')

/** The user's own code, to be passed on, and what it has earned. */
export class MyInvitations extends PureComponent<Props, { showHowItWorks: boolean }> {
  state = { showHowItWorks: false }
  private userCode = UserDataStorage.getData()?.user_code

  private toggleHowItWorks = () => this.setState(({ showHowItWorks }) => ({ showHowItWorks: !showHowItWorks }))

  private renderUserCode() {
    const { data, loading } = this.props
    return (
      <View style={looks.userCode}>
        <Text style={[FontStyle.text_medium_17, looks.centered, looks.gray]}>{Strings.label_your_code}</Text>
        <Gradient colors={codeColors} start={{ x: 0, y: 1 }} end={{ x: 1, y: 0 }} style={looks.userCodePill}>
          <Text selectable style={[FontStyle.text_light_19, looks.userCodeText]}>
            {this.userCode ?? ((!loading && data?.user_code) || '--')}
          </Text>
        </Gradient>
      </View>
    )
  }

  private renderBody() {
    const { data } = this.props
    const { showHowItWorks } = this.state
    return (
      <>
        <View style={looks.bringFriend}>
          <Text style={[FontStyle.text_medium_19, looks.centered]}>{Strings.label_bring_friend}</Text>
          <Image source={picture} resizeMode="contain" style={looks.picture} />
          <Text style={[FontStyle.text_book_16, looks.centered, looks.gray]}>{Strings.label_desc_bring_friend}</Text>
        </View>
        {this.renderUserCode()}
        <View style={looks.earn}>
          {data && (
            <Text style={[FontStyle.text_book_16, looks.centered, looks.gray]}>
              {Strings.formatString(
                Strings.label_earn_credits,
                <Text>
                  {`${data.credits_invite_friend} `}
                  <Coin size={verticalScale(14)} />
                </Text>,
              )}
            </Text>
          )}
          <TouchableOpacityDebounced
            accessibilityRole="button"
            aria-expanded={showHowItWorks}
            style={[looks.howItWorks, showHowItWorks && looks.howItWorksOpen]}
            onPress={this.toggleHowItWorks}
          >
            <Text style={[FontStyle.text_medium_14, showHowItWorks ? looks.howItWorksOpenText : looks.howItWorksText]}>
              {Strings.label_how_does_it_work}
            </Text>
          </TouchableOpacityDebounced>
        </View>
        {showHowItWorks && <HowItWorks credits={data?.credits_invite_friend} />}
      </>
    )
  }

  private renderAmount(amount: number | undefined) {
    if (this.props.loading || amount === undefined) return <PlaceholderAnimated style={looks.amountPlaceholder} />
    return <Text style={FontStyle.text_medium_33}>{amount}</Text>
  }

  private renderFooter() {
    const { data } = this.props
    return (
      <View style={looks.footer}>
        <Text style={[FontStyle.text_medium_19, looks.centered, looks.gray]}>{Strings.label_your_invitations}</Text>
        <Text style={[FontStyle.text_book_11, looks.updatedAt]}>
          {`${Strings.label_updated_at} ${getCurrentDate()}`}
        </Text>
        <View style={looks.columns}>
          <View style={looks.column}>
            {this.renderAmount(data?.credits)}
            <Coin size={verticalScale(28)} />
          </View>
          <View style={looks.column}>{this.renderAmount(data?.num_invited)}</View>
        </View>
        <View style={looks.columns}>
          <View style={looks.column}>
            <Text style={FontStyle.text_book_14_l20}>{Strings.label_credits_earned}</Text>
          </View>
          <View style={looks.column}>
            <TouchableOpacityDebounced accessibilityRole="button" style={looks.invited} onPress={openInvited}>
              <Text style={[FontStyle.text_light_19, looks.invitedText]}>{Strings.label_invited}</Text>
            </TouchableOpacityDebounced>
          </View>
        </View>
      </View>
    )
  }

  render() {
    return (
      <ScrollView style={looks.page}>
        {this.renderBody()}
        {!this.props.error && this.renderFooter()}
      </ScrollView>
    )
  }
}
