import { useEffect, useRef } from 'react'
import { type LayoutChangeEvent, ScrollView, type ScrollViewInstance, Text, View } from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import { CustomSwitch } from '@/components/CustomSwitch'
import { CustomTextInput } from '@/components/CustomTextInput'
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
import { InterestTile } from './InterestTile'
import type { ProfileEditor } from './ProfileEditor'
import type { ProfileForm, Section } from './profileForm'

interface Props {
  form: ProfileForm
  editor: ProfileEditor
}

type Typed = 'username' | 'name' | 'surname' | 'description'
type Choice = keyof typeof choices

const LONGEST_DESCRIPTION = 110

/** The error below a field, if the service or the app has found one. */
const markOf = (form: ProfileForm, field: Typed | Choice | 'birthday' | 'pets') => {
  const hasError = form[`${field}Error`] === true
  return { hasError, helpLevel: 'error', helpText: hasError ? form[`${field}ErrorText`] : undefined }
}

const hiddenLabel = { placeholderHoverInput: true, placeholderHoverInputEmptyColor: Colors.white }

const Caption = ({ text }: { text: string }) => <Text style={[FontStyle.text_regular_12, styles.caption]}>{text}</Text>

interface ChoiceProps extends Props {
  field: Choice
  label: string
}

function ChoiceField({ form, editor, field, label }: ChoiceProps) {
  const open = () =>
    Router.push('modalCustom', {
      template: 'RADIO_INPUT',
      title: label,
      checkedRadio: form[field],
      elementList: choices[field],
      onConfirmButton: (value: string) => editor.change({ [field]: value }),
    })
  return <SheetField {...hiddenLabel} label={label} text={form[field]} {...markOf(form, field)} onPress={open} />
}

function BaseInfo({ form, editor }: Props) {
  const [day] = (form.birthday ?? '').split(' ')
  return (
    <>
      <DatePicker
        placeholder={`${Strings.label_birthday} *`}
        default={day && dateFormatLocale(day)}
        callback={({ date }) => editor.change({ birthday: DateUtils.formatDateYMD(date) })}
        daysBeforeChangingBirthday={form.daysBeforeChangingBirthday}
        isEditProfile
        {...markOf(form, 'birthday')}
      />
      <Caption text={Strings.title_gender} />
      <CustomToggleButtonGroup buttons={genders} value={form.gender} valueEqualProps onChange={editor.changeGender} />
    </>
  )
}

function OtherInfo({ form, editor }: Props) {
  const openPets = () =>
    Router.push('modalCustom', {
      template: 'CHECKBOX_INPUT',
      title: Strings.placeholder_has_pets,
      elementList: form.pets,
      onConfirmButton: editor.changePets,
    })
  return (
    <>
      <ChoiceField form={form} editor={editor} field="qualification" label={Strings.label_qualification} />
      <ChoiceField form={form} editor={editor} field="employment" label={Strings.label_employment} />
      <ChoiceField form={form} editor={editor} field="relationship" label={Strings.label_relationship_status} />
      <Caption text={Strings.label_has_parent} />
      <CustomToggleButtonGroup
        buttons={answers}
        value={form.has_parent}
        valueEqualProps
        onChange={editor.changeParent}
      />
      {form.has_parent && (
        <>
          <Caption text={Strings.label_children_number} />
          <CustomToggleButtonGroup
            buttons={childrenNumbers}
            value={form.children_number}
            valueEqualProps
            onChange={(children_number) => editor.change({ children_number })}
          />
        </>
      )}
      <SheetField
        {...hiddenLabel}
        label={Strings.placeholder_has_pets}
        text={form.pets_string}
        {...markOf(form, 'pets')}
        onPress={openPets}
      />
    </>
  )
}

/** The fields of the profile editor. */
export function EditProfileForm({ form, editor }: Props) {
  const { completeProfile = 0, recivedTrophy } = form
  const scroll = useRef<ScrollViewInstance>(null)
  /** The vertical positions of the text fields, to scroll to the focused one when the keyboard opens. */
  const places = useRef<Partial<Record<Typed, number>>>({})
  const focused = useRef<Typed>(null)

  useEffect(() => {
    const showFocused = () => {
      const place = focused.current && places.current[focused.current]
      if (place) scroll.current?.scrollTo({ y: place - scale(20) })
    }
    return keyboard.subscribe(showFocused, () => {})
  }, [])

  const typed = (field: Typed) => ({
    ...hiddenLabel,
    ...markOf(form, field),
    defaultValue: form[field],
    autoCorrect: false,
    autoCapitalize: 'none' as const,
    hasClearButton: true,
    onChangeText: (text: string) => editor.change({ [field]: text }),
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      places.current[field] = nativeEvent.layout.y
    },
    onFocus() {
      focused.current = field
    },
  })

  const section = (name: Section) => ({ isOpen: form[name], onPress: () => editor.toggleSection(name) })

  return (
    <KeyboardAvoiding style={styles.screen}>
      {form.profile_completion && (
        <View style={styles.strip} onLayout={({ nativeEvent }) => editor.setPaddingBottom(nativeEvent.layout.height)}>
          <ProfileCompletion {...form.profile_completion} />
        </View>
      )}
      <ScrollView
        ref={scroll}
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
            onPress={editor.choosePicture}
          />
        </View>
        <View style={styles.trophy}>
          {!recivedTrophy && completeProfile < 100 && (
            <Text style={[FontStyle.text_book_13, styles.trophyText]}>{Strings.message_trophy_identikit}</Text>
          )}
        </View>
        <CustomTextInput
          {...typed('username')}
          placeholder={`${Strings.placeholder_username} *`}
          onChangeText={editor.changeUsername}
        />
        <CustomTextInput {...typed('name')} placeholder={Strings.label_name} autoCapitalize="words" />
        <CustomTextInput {...typed('surname')} placeholder={Strings.label_surname} autoCapitalize="words" />
        <CustomTextInput
          {...typed('description')}
          placeholder={Strings.label_description}
          isTextarea
          maxLength={LONGEST_DESCRIPTION}
        />
        <View style={[looks.containerBoxSwitchButton, styles.links]}>
          <Text style={[FontStyle.text_book_14, looks.containerBoxSwitchButtonText]}>
            {Strings.label_social_links_visible}
          </Text>
          <CustomSwitch
            accessibilityLabel={Strings.label_social_links_visible}
            value={!!form.socialLinksVisible}
            callback={editor.showSocialLinks}
          />
        </View>
        <AccordionSection
          title={Strings.title_info_base}
          helpText={Strings.message_base_info}
          isComplete={form.completeBaseInfo}
          {...section('isCollapsedBaseInfo')}
        >
          <BaseInfo form={form} editor={editor} />
        </AccordionSection>
        <AccordionSection
          title={Strings.title_info_other}
          helpText={Strings.message_other_info}
          isComplete={form.completeOtherInfo}
          {...section('isCollapsedOtherInfo')}
        >
          <OtherInfo form={form} editor={editor} />
        </AccordionSection>
        <AccordionSection
          title={Strings.title_interests}
          isComplete={form.completeInterests}
          isNew
          {...section('isCollapsedInterests')}
        >
          <View style={styles.interests}>
            {form.interests.map((interest) => (
              <InterestTile key={interest.value} interest={interest} onPress={editor.toggleInterest} />
            ))}
          </View>
        </AccordionSection>
        <View style={styles.save}>
          <CustomButton text={Strings.label_save} disabled={form.disabledButton} onPress={editor.save} />
        </View>
      </ScrollView>
    </KeyboardAvoiding>
  )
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
