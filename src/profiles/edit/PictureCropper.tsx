import { createRef, PureComponent } from 'react'
import { type LayoutChangeEvent, View } from 'react-native'
import { CropperBar } from '@/components/CropperBar'
import { CropperGrid, type CropperGridHandle } from '@/components/CropperGrid'
import { ImagePH } from '@/components/ImagePH'
import { setDarkStatusBarBackTransparent, setLightStatusBar } from '@/core/statusBar'
import { showFailure } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { files } from '@/platform/files'
import { pictures } from '@/platform/pictures'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'
import { maxWidthWithPadding } from '@/theme/sizes'
import type { ProfileScenes } from '../scenes'

interface State {
  /** The height for the picture; 0 until it is laid out. */
  room: number
  isCropping: boolean
}

/** Pixels. */
const SIDE = 400

/** Takes a round part of a picture, as a square, for the own profile. */
export class PictureCropper extends PureComponent<ProfileScenes['pictureCropper'] & SceneProps, State> {
  state: State = { room: 0, isCropping: false }
  private grid = createRef<CropperGridHandle>()

  componentDidMount() {
    this.props.scene.onEnter(setLightStatusBar)
    this.props.scene.onExit(setDarkStatusBarBackTransparent)
  }

  componentWillUnmount() {
    this.remove(this.props.picture.uri)
  }

  private remove = (uri: string) => files.remove(uri).catch(() => {}) // the system clears it some day

  private measure = ({ nativeEvent }: LayoutChangeEvent) => this.setState({ room: nativeEvent.layout.height })

  private confirm = async () => {
    const { scene, onCropped } = this.props
    if (!this.grid.current) return
    this.setState({ isCropping: true })
    try {
      const cropped = await this.grid.current.cropImage()
      const uri = await pictures.fit(cropped, SIDE, 1)
      this.remove(cropped)
      if (!scene.isOpen()) return void this.remove(uri)
      onCropped(uri)
      scene.leave()
    } catch (failure) {
      this.setState({ isCropping: false })
      if (scene.isOpen()) showFailure(failure)
    }
  }

  private renderPicture() {
    const { uri, width, height } = this.props.picture
    const shrink = Math.min(maxWidthWithPadding / width, this.state.room / height)
    return (
      <View style={{ width: width * shrink, height: height * shrink }}>
        <ImagePH source={{ uri }} style={styles.picture} />
        <CropperGrid ref={this.grid} uri={uri} photo={{ width, height }} scale={shrink} ratio={1} isRound />
      </View>
    )
  }

  render() {
    const { room, isCropping } = this.state
    return (
      <View style={styles.page}>
        <CropperBar onClose={this.props.scene.leave} onConfirm={this.confirm} isCropping={isCropping} />
        <View style={styles.body} onLayout={this.measure}>
          {room > 0 && this.renderPicture()}
        </View>
      </View>
    )
  }
}

const styles = ScaledSheet.create({
  page: { flex: 1, backgroundColor: Colors.black_black },
  body: { flex: 1, alignItems: 'center', justifyContent: 'center', marginBottom: '30@s' },
  picture: { width: '100%', height: '100%', backgroundColor: Colors.white }, // where it is transparent, it is saved white
})
