import { type Ref, useImperativeHandle, useState } from 'react'
import { Animated, View } from 'react-native'
import type { CampaignRecord } from '@/campaigns/records'
import { CustomButton } from '@/components/CustomButton'
import { Strings } from '@/core/Strings'
import { nativeDriver } from '@/platform/nativeDriver'
import { consumeFirstVisit, hasStories } from '@/session/storedLists'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import { ParticipateButton } from './ParticipateButton'
import { openRules, openStories } from './participate'
import { canParticipateNow } from './phases'

interface Props {
  campaign: CampaignRecord
  onPressVote: () => void
  ref?: Ref<StickyButtonHandle>
}

const HIDDEN = scale(100)

function showOnFirstVisit(campaign: CampaignRecord) {
  if (!consumeFirstVisit(campaign)) return false
  if (hasStories(campaign)) openStories(campaign)
  else openRules(campaign)
  return true
}

export interface StickyButtonHandle {
  show(): void
  hide(): void
}

/** "Participate" and "Vote" at the bottom of the ranking, while a match is being voted. */
export function StickyButton({ campaign, onPressVote, ref }: Props) {
  const [shift] = useState(() => new Animated.Value(HIDDEN))
  useImperativeHandle(ref, () => {
    const slideTo = (toValue: number) =>
      Animated.timing(shift, { toValue, duration: 300, useNativeDriver: nativeDriver }).start()
    return { show: () => slideTo(0), hide: () => slideTo(HIDDEN) }
  }, [shift])

  const isVoted = campaign.isMatch && campaign.hasStartedRandomRanking && !campaign.hasStartedRanking
  const joined = canParticipateNow(campaign)
  return (
    <Animated.View pointerEvents="box-none" style={[styles.bar, { transform: [{ translateY: shift }] }]}>
      {isVoted && (
        <View style={styles.row}>
          {joined && <ParticipateButton campaign={campaign} showFirst={showOnFirstVisit} {...left} />}
          <CustomButton
            type="primary"
            text={Strings.label_vote}
            textStyle={label}
            buttonStyle={joined ? styles.right : styles.alone}
            onPress={onPressVote}
          />
        </View>
      )}
    </Animated.View>
  )
}

const styles = ScaledSheet.create({
  bar: { position: 'absolute', left: 0, right: 0, bottom: 0, alignItems: 'center' },
  row: { flexDirection: 'row', justifyContent: 'center', marginBottom: '25@s' },
  left: { width: 'auto', borderTopRightRadius: 0, borderBottomRightRadius: 0, marginRight: 1 },
  right: { width: 'auto', borderTopLeftRadius: 0, borderBottomLeftRadius: 0 },
  alone: { width: '150@s' },
})
const label = [FontStyle.text_book_13, { color: Colors.white }]
const left = { buttonStyle: styles.left, textStyle: label }
