import { type ComponentRef, createRef, PureComponent } from 'react'
import { type LayoutChangeEvent, Pressable, ScrollView, Text, TextInput, View } from 'react-native'
import { SceneHeader } from '@/components/SceneHeader'
import { StickyInputText } from '@/components/StickyInputText'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { analyticsLogEvent } from '@/core/analytics'
import { Strings } from '@/core/Strings'
import { showError, showFailure, showMessage } from '@/navigation/message'
import { pickFile } from '@/navigation/pickFile'
import type { SceneProps } from '@/navigation/SceneRoute'
import { PhotoCardUserInfo } from '@/photos/PhotoCardUserInfo'
import { files } from '@/platform/files'
import { formFile } from '@/platform/formFile'
import { growingField } from '@/platform/growingField'
import { KeyboardAvoiding } from '@/platform/KeyboardAvoiding'
import { pictures } from '@/platform/pictures'
import { UserDataStorage } from '@/session/UserDataStorage'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import { maxWidthWithPadding } from '@/theme/sizes'
import { AboveKeyboard } from '../AboveKeyboard'
import { PostImage } from '../PostImage'
import { PostsService } from '../PostsService'
import { TaggedUsers } from '../tagging/TaggedUsers'
import { UsersTagging } from '../tagging/UsersTagging'
import { showRules } from './showRules'

export interface PostCreationParams {
  /** The campaign's. */
  id: number
  /** After a moderator's post, which is online at once. */
  refreshCallback: () => void
  /** After anyone else's, which waits for approval. */
  refreshCallbackWaiting: () => void
  isAppModerator: boolean
}

interface State {
  message: string
  /** As it will be sent. */
  image: { uri: string; width: number; height: number } | null
  isPublishing: boolean
  /** How high the page's window is, and where in it the text ends. */
  windowHeight: number
  fieldEnd: number
}

const MAX_MEGABYTES = 24
const MAX_SIDE = 1080

const remove = (uri: string) => files.remove(uri).catch(() => {}) // the system clears it some day

function signedInUser() {
  const { user_name, user_picture, user_level, user_quality, is_quelvor } = UserDataStorage.getData() ?? {}
  return {
    name: user_name ?? '',
    picture: user_picture ?? '',
    level: user_level ?? 0,
    quality: user_quality,
    isQuelvor: is_quelvor,
  }
}

/** Writes a post for a campaign's forum. */
export class PostCreation extends PureComponent<PostCreationParams & SceneProps, State> {
  state: State = { message: '', image: null, isPublishing: false, windowHeight: 0, fieldEnd: 0 }
  private user = signedInUser()
  private taggedUsers = new TaggedUsers()
  private field = createRef<ComponentRef<typeof TextInput>>()

  componentDidMount() {
    // Two scenes opened at once would be one step back for the browser.
    if (!UserDataStorage.getData()?.noLongerDisplayPostCreation) setTimeout(showRules)
  }

  componentWillUnmount() {
    if (!this.state.isPublishing) this.removeFile()
  }

  private removeFile() {
    if (this.state.image) remove(this.state.image.uri)
  }

  private changeText = (message: string) => this.setState({ message })

  private focus = () => this.field.current?.focus()

  private measureField = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    this.setState({ fieldEnd: layout.y + layout.height })

  private measureWindow = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    this.setState({ windowHeight: layout.height })

  /** Users to mention are offered below the text; above its last line where that leaves them more room. */
  private placeOfUsers() {
    const { windowHeight, fieldEnd } = this.state
    const below = windowHeight - fieldEnd - scale(15)
    const above = Math.min(fieldEnd, windowHeight) - scale(40)
    return below >= Math.min(above, scale(210))
      ? { top: fieldEnd + scale(13), maxHeight: below }
      : { top: scale(2), maxHeight: above }
  }

  private chooseImage = async () => {
    const picked = await pickFile('photo', 'library').catch(() => null) // as if nothing had been picked
    if (!picked) return
    if (picked.size > MAX_MEGABYTES * 1_000_000) {
      remove(picked.uri)
      return showError(Strings.formatString(Strings.message_error_image_too_large, MAX_MEGABYTES))
    }
    const uri = await pictures.fit(picked.uri, MAX_SIDE, 0.8).catch(() => null) // likewise
    remove(picked.uri)
    if (!uri) return
    if (this.props.scene.isOpen()) this.setState({ image: { uri, width: picked.width, height: picked.height } })
    else remove(uri)
  }

  private removeImage = () => {
    this.removeFile()
    this.setState({ image: null })
  }

  private async send() {
    const { message, image } = this.state
    const params = { campaignId: this.props.id, message, taggedUsers: this.taggedUsers.jsonFor(message) }
    if (!image) return PostsService.publishPost(params)
    const form = new FormData()
    await formFile.append(form, 'path', { uri: image.uri, name: 'image.jpg', type: 'image/jpg' })
    return PostsService.publishPost(params, form)
  }

  private publish = async () => {
    if (this.state.isPublishing) return
    const { scene, isAppModerator, refreshCallback, refreshCallbackWaiting } = this.props
    this.setState({ isPublishing: true })
    try {
      await this.send()
    } catch (failure) {
      if (scene.isOpen()) this.setState({ isPublishing: false })
      else this.removeFile()
      return showFailure(failure, Strings.message_general_error)
    }
    this.removeFile()
    analyticsLogEvent('campaign_post_sent')
    scene.leave()
    if (isAppModerator) refreshCallback()
    else refreshCallbackWaiting()
    showMessage({
      title: isAppModerator ? Strings.title_post_published : Strings.title_post_send,
      message: isAppModerator ? Strings.message_post_published : Strings.message_post_send,
      showConfirmButton: true,
      confirmText: Strings.label_ok,
    })
  }

  render() {
    const { message, image, isPublishing } = this.state
    const mayPublish = !!message && !isPublishing
    return (
      <KeyboardAvoiding style={styles.screen}>
        <SceneHeader title={Strings.title_new_post} onBack={this.props.scene.leave} hasShadow>
          <TouchableOpacityDebounced disabled={!mayPublish} hitSlop={10} onPress={this.publish}>
            <Text style={[FontStyle.text_book_13_ls02, { color: mayPublish ? Colors.blue : Colors.gray6 }]}>
              {Strings.label_publish}
            </Text>
          </TouchableOpacityDebounced>
        </SceneHeader>
        <View style={styles.window} onLayout={this.measureWindow}>
          <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
            <Pressable accessible={false} style={styles.page} onPress={this.focus}>
              <PhotoCardUserInfo template="new-post" user={this.user} />
              <TextInput
                ref={this.field}
                multiline
                maxLength={2200}
                placeholder={Strings.label_what_ask_to_community}
                placeholderTextColor={Colors.gray3}
                accessibilityLabel={Strings.label_what_ask_to_community}
                value={message}
                onChangeText={this.changeText}
                onLayout={this.measureField}
                style={[FontStyle.text_regular_14_lh16, growingField, styles.field]}
              />
              {image && (
                <PostImage
                  source={{ uri: image.uri }}
                  imageStyle={[styles.image, { height: (image.height * maxWidthWithPadding) / image.width }]}
                  deleteCallback={this.removeImage}
                />
              )}
            </Pressable>
          </ScrollView>
          <UsersTagging
            text={message}
            taggedUsers={this.taggedUsers}
            onComplete={this.changeText}
            style={this.placeOfUsers()}
          />
        </View>
        {!image && (
          <AboveKeyboard>
            <StickyInputText
              placeholder={Strings.label_add_image_to_post}
              iconName="attachment"
              iconColor={Colors.blue}
              buttonStyle={styles.attach}
              onPress={this.chooseImage}
            />
          </AboveKeyboard>
        )}
      </KeyboardAvoiding>
    )
  }
}

const styles = ScaledSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  window: { flex: 1 },
  content: { flexGrow: 1 },
  page: { flexGrow: 1, padding: '16@s', paddingBottom: '50@s', cursor: 'auto' },
  field: { minHeight: '50@s', marginVertical: '10@s', textAlignVertical: 'top' },
  image: { width: maxWidthWithPadding, borderRadius: 2 },
  attach: { borderWidth: '1@s', borderColor: Colors.blue, backgroundColor: Colors.white },
})
