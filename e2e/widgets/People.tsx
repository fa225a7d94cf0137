import { ScrollView, View } from 'react-native'
import { BaseUrl } from '@/core/AppConstants'
import { ConfirmFollowerButtons } from '@/profiles/ConfirmFollowerButtons'
import { FollowButton } from '@/profiles/FollowButton'
import type { FollowStatusRecord } from '@/profiles/records'
import { StarCount } from '@/profiles/StarCount'
import { UserInfoBlock } from '@/profiles/UserInfoBlock'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import { FollowButtonStyle } from '@/theme/sheets/FollowButtonStyle'
import { Section } from './Section'

const picture = `${BaseUrl}photos/boats.webp`
const name = 'noor'
const longName = 'a_photographer_with_thirty_let'
const status = (fields: Partial<FollowStatusRecord> = {}) => ({
  following: false,
  is_waiting: false,
  blocked: false,
  ...fields,
})
const states = [
  status(),
  status({ following: true }),
  status({ following: true, is_waiting: true }),
  status({ is_waiting: true }),
  undefined,
]

export const People = () => (
  <ScrollView>
    <Section title="likes">
      <UserInfoBlock id={2} item={{ id: 2, name, picture, level: 2, quality: 4, isQuelvor: true }} />
      <UserInfoBlock
        id={3}
        item={{ id: 3, name: longName, picture, level: 4, quality: 5, isQuelvor: true, creator_campaign_like: true }}
      />
      <UserInfoBlock id={4} item={{ id: 4, name: 'A brand', picture, level: 0, isBrand: true }} />
    </Section>
    <Section title="owner of a campaign">
      <UserInfoBlock
        id={5}
        template="campaign-detail"
        item={{ id: 5, name: longName, picture, level: 3, quality: 5, isQuelvor: true, isFollowing: true }}
      />
      <UserInfoBlock id={6} template="campaign-detail" item={{ id: 6, name, picture, level: 0, isBrand: true }} />
    </Section>
    <Section title="followers">
      {[status({ following: true }), status({ waiting: true })].map((following_status, i) => (
        <UserInfoBlock
          key={following_status.waiting ? 'asks' : 'followed'}
          id={7 + i}
          template="friend-entry"
          item={{ id: 7 + i, name: longName, full_name: 'Noor Haddad', picture, user_level: 1, following_status }}
        />
      ))}
    </Section>
    <Section title="ranking">
      <UserInfoBlock
        id={9}
        template="ranking-entry"
        backgroundColor={Colors.gray8}
        item={{
          id: 9,
          name,
          full_name: 'Noor Haddad',
          picture,
          user_level: 2,
          challengeRanking: 1,
          challengeStars: 1204,
        }}
      />
      <UserInfoBlock
        id={1}
        template="ranking-entry"
        isLoggedUser
        item={{ id: 1, name: longName, picture, user_level: 2, is_quelvor: true, challengeRanking: 12045 }}
      />
    </Section>
    {(['photo-card', 'profile', 'chat'] as const).map((template, row) => (
      <Section key={template} title={`follow: ${template}`} row>
        {states.map((state, i) => (
          <FollowButton
            key={JSON.stringify(state) ?? ''}
            id={10 + row * 5 + i}
            followData={state}
            template={template}
          />
        ))}
      </Section>
    ))}
    <Section title="answers in the notification centre" row>
      <ConfirmFollowerButtons
        id={30}
        acceptStyle={FollowButtonStyle.followAcceptButton}
        acceptTextStyle={FontStyle.text_book_13}
        rejectStyle={FollowButtonStyle.chatHideButton}
        rejectTextStyle={FontStyle.text_book_13}
      />
    </Section>
    <Section title="stars" row>
      <StarCount amount={0} />
      <StarCount amount={12} isColoredIcon creator_campaign_user_picture={picture} />
      <StarCount amount={1204} bigger isColoredIcon />
      <View style={styles.dark}>
        <StarCount amount={7} bigger verticalDirection whiteStar size={scale(25)} hasShadow textStyle={styles.white} />
      </View>
    </Section>
  </ScrollView>
)

const styles = ScaledSheet.create({
  dark: { padding: '8@s', backgroundColor: Colors.darkGray },
  white: { color: Colors.white },
})
