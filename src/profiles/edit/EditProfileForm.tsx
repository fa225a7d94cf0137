import { createRef, PureComponent } from 'react'
import { ScrollView, type ScrollViewInstance, Text, View } from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import { CustomSwitch } from '@/components/CustomSwitch'
import { CustomTextInput, type CustomTextInputProps } from '@/components/CustomTextInput'
import { CustomToggleButtonGroup } from '@/components/CustomToggleButtonGroup'
import { DatePicker } from '@/components/DatePicker'
import { GlyphButton } from '@/components/GlyphButton'
import { SheetField } from '@/components/SheetField'
import { UserLevelImage } from '@/components/UserLevelImage'
import { DateUtils } from '@/core/DateUtils'
import { dateFormatLocale } from '@/core/dateTexts'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { KeyboardAvoiding } from '@/platform/KeyboardAvoiding'
import { keyboard } from '@/platform/keyboard'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import { AccountSectionStyle as looks } from '@/theme/sheets/AccountSectionStyle'
import { EditProfileStyle } from '@/theme/sheets/EditProfileStyle'
import { ProfileCompletion } from '../ProfileCompletion'
import { AccordionSection } from './AccordionSection'
import { answers, childrenNumbers, choices, genders } from './choices'
import type { EditProfile } from './EditProfile'
import { InterestTile } from './InterestTile'
import type { ProfileForm, Section } from './profileForm'

interface Props {
  form: ProfileForm
  editor: EditProfile
}

type Typed = 'username' | 'name' | 'surname' | 'description'
type Choice = keyof typeof choices

const LONGEST_DESCRIPTION = 110

/** What stands under a field that the service or the app has marked. */
const markOf = (form: ProfileForm, field: Typed | Choice | 'birthday' | 'pets') => {
  const hasError = form[`${field}Error`] === true
  return { hasError, helpLevel: 'error', helpText: hasError ? form[`${field}ErrorText`] : undefined }
}

const hiddenLabel = { placeholderHoverInput: true, placeholderHoverInputEmptyColor: Colors.white }

const Caption = ({ text }: { text: string }) => <Text style={[FontStyle.text_regular_12, styles.caption]}>{text}</Text>

/** All that the user tells of themselves. */
export class EditProfileForm extends PureComponent<Props> {
  private scroll = createRef<ScrollViewInstance>()
  /** Where the fields with a keyboard lie in the form. */
  private places: Partial<Record<Typed, number>> = {}
  private focused: Typed | null = null
  private unsubscribe?: () => void

  componentDidMount() {
    this.unsubscribe = keyboard.subscribe(this.showFocused, () => {})
  }

  componentWillUnmount() {
    this.unsubscribe?.()
  }

  private showFocused = () => {
    const place = this.focused && this.places[this.focused]
    if (place) this.scroll.current?.scrollTo({ y: place - scale(20) })
  }

  private renderTyped(field: Typed, props: CustomTextInputProps) {
    const { form } = this.props
    return (
      <CustomTextInput
        {...hiddenLabel}
        {...markOf(form, field)}
        defaultValue={form[field]}
        autoCorrect={false}
        autoCapitalize="none"
        hasClearButton
        onLayout={({ nativeEvent }) => {
          this.places[field] = nativeEvent.layout.y
        }}
        onFocus={() => {
          this.focused = field
        }}
        {...props}
      />
    )
  }

  private renderChoice(field: Choice, label: string) {
    const { form, editor } = this.props
    const open = () =>
      Router.push('modalCustom', {
        template: 'RADIO_INPUT',
        title: label,
        checkedRadio: form[field],
        elementList: choices[field],
        onConfirmButton: (value: string) => editor.updateInputElement(value, field),
      })
    return <SheetField {...hiddenLabel} label={label} text={form[field]} {...markOf(form, field)} onPress={open} />
  }

  private openPets = () => {
    const { form, editor } = this.props
    Router.push('modalCustom', {
      template: 'CHECKBOX_INPUT',
      title: Strings.placeholder_has_pets,
      elementList: form.pets,
      onConfirmButton: editor.updatePets,
    })
  }

  private section(name: Section) {
    return { isOpen: this.props.form[name], onPress: () => this.props.editor.setIsCollapsed(name) }
  }

  private renderIdentity() {
    const { editor } = this.props
    return (
      <>
        {this.renderTyped('username', {
          placeholder: `${Strings.placeholder_username} *`,
          onChangeText: editor.handleUsernameChange,
        })}
        {this.renderTyped('name', {
          placeholder: Strings.label_name,
          autoCapitalize: 'words',
          onChangeText: (text) => editor.updateInputElement(text, 'name'),
        })}
        {this.renderTyped('surname', {
          placeholder: Strings.label_surname,
          autoCapitalize: 'words',
          onChangeText: (text) => editor.updateInputElement(text, 'surname'),
        })}
        {this.renderTyped('description', {
          placeholder: Strings.label_description,
          isTextarea: true,
          maxLength: LONGEST_DESCRIPTION,
          onChangeText: (text) => editor.updateInputElement(text, 'description'),
        })}
      </>
    )
  }

  private renderBaseInfo() {
    const { form, editor } = this.props
    const [day] = (form.birthday ?? '').split(' ')
    return (
      <>
        <DatePicker
          placeholder={`${Strings.label_birthday} *`}
          default={day && dateFormatLocale(day)}
          callback={({ date }) => editor.updateInputElement(DateUtils.formatDateYMD(date), 'birthday')}
          daysBeforeChangingBirthday={form.daysBeforeChangingBirthday}
          isEditProfile
          {...markOf(form, 'birthday')}
        />
        <Caption text={Strings.title_gender} />
        <CustomToggleButtonGroup buttons={genders} value={form.gender} valueEqualProps onChange={editor.updateGender} />
      </>
    )
  }

  private renderOtherInfo() {
    const { form, editor } = this.props
    return (
      <>
        {this.renderChoice('qualification', Strings.label_qualification)}
        {this.renderChoice('employment', Strings.label_employment)}
        {this.renderChoice('relationship', Strings.label_relationship_status)}
        <Caption text={Strings.label_has_parent} />
        <CustomToggleButtonGroup
          buttons={answers}
          value={form.has_parent}
          valueEqualProps
          onChange={editor.updateParent}
        />
        {form.has_parent && (
          <>
            <Caption text={Strings.label_children_number} />
            <CustomToggleButtonGroup
              buttons={childrenNumbers}
              value={form.children_number}
              valueEqualProps
              onChange={(number) => editor.updateInputElement(number, 'children_number')}
            />
          </>
        )}
        <SheetField
          {...hiddenLabel}
          label={Strings.placeholder_has_pets}
          text={form.pets_string}
          {...markOf(form, 'pets')}
          onPress={this.openPets}
        />
      </>
    )
  }

  render() {
    const { form, editor } = this.props
    const { completeProfile = 0, recivedTrophy } = form
    return (
      <KeyboardAvoiding style={styles.screen}>
        {form.profile_completion && (
          <View style={styles.strip} onLayout={({ nativeEvent }) => editor.setPaddingBottom(nativeEvent.layout.height)}>
            <ProfileCompletion {...form.profile_completion} />
          </View>
        )}
        <ScrollView
          ref={this.scroll}
          contentContainerStyle={[styles.content, { paddingBottom: form.viewContentPaddingBottom }]}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
        >
          <View style={styles.picture}>
            <UserLevelImage uri={form.picture_profile} size={scale(80)} level={form.level} noBorder noImage />
            <GlyphButton
              name="photo"
              label={Strings.label_user_profile_photo}
              size={scale(13)}
              color={Colors.white}
              style={EditProfileStyle.containerIconEdit}
              onPress={editor.handleActionSheetMenu}
            />
          </View>
          <View style={styles.trophy}>
            {!recivedTrophy && completeProfile < 100 && (
              <Text style={[FontStyle.text_book_13, styles.trophyText]}>{Strings.message_trophy_identikit}</Text>
            )}
          </View>
          {this.renderIdentity()}
          <View style={[looks.containerBoxSwitchButton, styles.links]}>
            <Text style={[FontStyle.text_book_14, looks.containerBoxSwitchButtonText]}>
              {Strings.label_social_links_visible}
            </Text>
            <CustomSwitch
              accessibilityLabel={Strings.label_social_links_visible}
              value={!!form.socialLinksVisible}
              callback={editor.setSocialLinksVisible}
            />
          </View>
          <AccordionSection
            title={Strings.title_info_base}
            helpText={Strings.message_base_info}
            isComplete={form.completeBaseInfo}
            {...this.section('isCollapsedBaseInfo')}
          >
            {this.renderBaseInfo()}
          </AccordionSection>
          <AccordionSection
            title={Strings.title_info_other}
            helpText={Strings.message_other_info}
            isComplete={form.completeOtherInfo}
            {...this.section('isCollapsedOtherInfo')}
          >
            {this.renderOtherInfo()}
          </AccordionSection>
          <AccordionSection
            title={Strings.title_interests}
            isComplete={form.completeInterests}
            isNew
            {...this.section('isCollapsedInterests')}
          >
            <View style={styles.interests}>
              {form.interests.map((interest) => (
                <InterestTile key={interest.value} interest={interest} onPress={editor.updateInterests} />
              ))}
            </View>
          </AccordionSection>
          <View style={styles.save}>
            <CustomButton text={Strings.label_save} disabled={form.disabledButton} onPress={editor.saveInfo} />
          </View>
        </ScrollView>
      </KeyboardAvoiding>
    )
  }
}

const styles = ScaledSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  strip: { height: '60@s' },
  content: { paddingHorizontal: '16@s' },
  picture: { alignSelf: 'center', marginTop: '16@s' },
  trophy: { marginVertical: '12@s' },
  trophyText: { textAlign: 'center', color: Colors.gray2 },
  links: { marginTop: '10@s' },
  caption: { marginTop: '14@s', paddingHorizontal: '20@s', color: Colors.gray3 },
  interests: { flexDirection: 'row', flexWrap: 'wrap', gap: '9@s' },
  save: { alignItems: 'center', marginVertical: '24@s' },
})
