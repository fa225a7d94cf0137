import { Colors } from './Colors'
import { FontStyle } from './FontStyle'
import { ActionSheetMenuStyle } from './sheets/ActionSheetMenuStyle'
import { CampaignApprovedPlaceholderStyle } from './sheets/CampaignApprovedPlaceholderStyle'
import { CampaignApprovedStyle } from './sheets/CampaignApprovedStyle'
import { CampaignDetailsStyle } from './sheets/CampaignDetailsStyle'
import { CampaignRulesStyle } from './sheets/CampaignRulesStyle'
import { ChatStyle } from './sheets/ChatStyle'
import { CreditConverterStyle } from './sheets/CreditConverterStyle'
import { CustomInfoButtonStyle } from './sheets/CustomInfoButtonStyle'
import { CustomNavbarStyle } from './sheets/CustomNavbarStyle'
import { CustomSwitchStyle } from './sheets/CustomSwitchStyle'
import { CustomTabIconStyle } from './sheets/CustomTabIconStyle'
import { CustomWebViewStyle } from './sheets/CustomWebViewStyle'
import { DashboardStyle } from './sheets/DashboardStyle'
import { DatePickerStyle } from './sheets/DatePickerStyle'
import { FollowButtonStyle } from './sheets/FollowButtonStyle'
import { ImageZoomStyle } from './sheets/ImageZoomStyle'
import { MenuStyle } from './sheets/MenuStyle'
import { MessageStyle } from './sheets/MessageStyle'
import { ModalAuthenticationStyle } from './sheets/ModalAuthenticationStyle'
import { PhotoBadgesStyle } from './sheets/PhotoBadgesStyle'
import { PhotoCardStyle } from './sheets/PhotoCardStyle'
import { PlaceholderStyle } from './sheets/PlaceholderStyle'
import { PostContentCampaignStyle } from './sheets/PostContentCampaignStyle'
import { PushNotificationStyle } from './sheets/PushNotificationStyle'
import { RadioButtonStyle } from './sheets/RadioButtonStyle'
import { ReportButtonStyle } from './sheets/ReportButtonStyle'
import { SearchInputStyle } from './sheets/SearchInputStyle'
import { SettingsStyle } from './sheets/SettingsStyle'
import { SpinnerStyle } from './sheets/SpinnerStyle'
import { StoreStyle } from './sheets/StoreStyle'
import { TabBarStyle } from './sheets/TabBarStyle'
import { TabFilterStyle } from './sheets/TabFilterStyle'
import { TabViewStyle } from './sheets/TabViewStyle'
import { UploadContentCampaignStyle } from './sheets/UploadContentCampaignStyle'
import { UserInfoBlockStyle } from './sheets/UserInfoBlockStyle'
import { UserLevelImageStyle } from './sheets/UserLevelImageStyle'
import { UserProfileStyle } from './sheets/UserProfileStyle'
import { WalletStyle } from './sheets/WalletStyle'
import { WorkflowNotFoundContentStyle } from './sheets/WorkflowNotFoundContentStyle'
import { WorkflowPhotoPlaceholderStyle } from './sheets/WorkflowPhotoPlaceholderStyle'
import { WorkflowPhotoStyle } from './sheets/WorkflowPhotoStyle'

/** The palette, the type scale and every feature's style sheet, by name. */
export const Theme = {
  ...Colors,
  FontStyle,
  ActionSheetMenuStyle,
  CampaignApprovedPlaceholderStyle,
  CampaignApprovedStyle,
  CampaignDetailsStyle,
  CampaignRulesStyle,
  ChatStyle,
  CreditConverterStyle,
  CustomInfoButtonStyle,
  CustomNavbarStyle,
  CustomSwitchStyle,
  CustomTabIconStyle,
  CustomWebViewStyle,
  DashboardStyle,
  DatePickerStyle,
  FollowButtonStyle,
  ImageZoomStyle,
  MenuStyle,
  MessageStyle,
  ModalAuthenticationStyle,
  PhotoBadgesStyle,
  PhotoCardStyle,
  PlaceholderStyle,
  PushNotificationStyle,
  PostContentCampaignStyle,
  RadioButtonStyle,
  ReportButtonStyle,
  SearchInputStyle,
  SettingsStyle,
  SpinnerStyle,
  StoreStyle,
  TabBarStyle,
  TabFilterStyle,
  TabViewStyle,
  UploadContentCampaignStyle,
  UserInfoBlockStyle,
  UserLevelImageStyle,
  UserProfileStyle,
  WalletStyle,
  WorkflowNotFoundContentStyle,
  WorkflowPhotoPlaceholderStyle,
  WorkflowPhotoStyle,
}
