import { PHOTOCARD_PH_FOOTER } from '@/core/AppConstants'
import { Colors } from '../Colors'
import { ScaledSheet, WindowWidth } from '../scale'

export const PhotoCardStyle = ScaledSheet.create({
  containerStyle: { minHeight: '200@vs', backgroundColor: Colors.white },

  headerStyle: { minHeight: '105@s' },
  headerAnonymousStyle: { height: '55@s' },
  infoCampaignStyle: { minHeight: '30@s', justifyContent: 'center', paddingHorizontal: '16@s' },
  descriptionCampaignStyle: { color: Colors.black },
  descriptionCampaignBlueStyle: { color: Colors.blue },
  hashtagStyle: { color: Colors.blue },
  disabledHashtagStyle: { color: Colors.gray4 },
  containerPhotoInfoTop: { flexDirection: 'row', alignItems: 'center' },
  blueText: { color: Colors.blue },

  imgContainerStyle: { zIndex: 2, backgroundColor: Colors.gray8 },
  borderPhotoDeleteView: {
    borderTopWidth: 2,
    borderBottomWidth: 2,
    borderLeftWidth: 0,
    borderRightWidth: 0,
    borderColor: Colors.white,
  },
  bottomContent: {
    position: 'absolute',
    width: WindowWidth,
    height: '50@s',
    zIndex: 1,
    backgroundColor: Colors.totalBlack,
  },

  starsContainerStyle: { flexDirection: 'row', alignItems: 'center', height: PHOTOCARD_PH_FOOTER },
  containerButtonStar: { flexDirection: 'row', alignItems: 'center' },
  // The liked and the not-liked star lie on top of each other while one turns into the other.
  starStyle: { width: '50@s', alignItems: 'center', justifyContent: 'center' },
  starIcon: { left: -5 },
  starIconLiked: { position: 'absolute', width: '50@s', height: '50@s' },
  starIconNotLiked: { position: 'absolute', width: '25@s', height: '25@s' },
  containerNumVotes: { flexDirection: 'row', alignItems: 'center' },
  textMedVotes: { textAlign: 'right', color: Colors.gray10 },
  point: { height: '15@s', marginTop: '4.75@s', marginHorizontal: '3@s' },
  rightSideFooter: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },

  containerCard: { flexDirection: 'row', alignItems: 'center', height: '54@vs', paddingHorizontal: '16@s' },
  cardButton: {
    height: '20@s',
    paddingHorizontal: '10@s',
    borderRadius: '20@s',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.gray7,
  },
})
