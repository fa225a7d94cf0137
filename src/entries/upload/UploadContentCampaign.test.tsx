import { aCampaign } from '@service/builders'
import { aScene, recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { File, Paths } from 'expo-file-system'
import { UploadContentCampaign } from './UploadContentCampaign'

const mockPicked = { uri: '', width: 640, height: 480, type: 'video', duration: 2000 }
/** FFmpeg's last job: the file to write, and a function that ends the job. */
let mockWork: { output: string; end: () => void } | null = null

jest.mock('expo-image-picker', () => ({
  UIImagePickerPreferredAssetRepresentationMode: {},
  VideoExportPreset: {},
  launchImageLibraryAsync: async () => ({ assets: [mockPicked] }),
}))
jest.mock('@wokcito/ffmpeg-kit-react-native', () => ({
  FFmpegKit: {
    cancel() {},
    async executeWithArgumentsAsync(options: string[], end: (session: object) => void) {
      const session = { getReturnCode: async () => ({ getValue: () => 0 }) }
      mockWork = { output: `file://${options.at(-1)}`, end: () => end(session) }
    },
  },
  FFprobeKit: {
    getMediaInformation: async () => ({
      getMediaInformation: () => ({ getDuration: () => '2', getBitrate: () => '900000' }),
    }),
  },
}))

const scenes = recordScenes()
const filesLeft = () => [mockPicked.uri, mockWork?.output ?? ''].filter((uri) => new File(uri).exists)

/** Picks a video, whose sound is then converted. */
async function beginVideo() {
  const picked = new File(Paths.cache, 'clip.mp4')
  picked.write('video')
  mockPicked.uri = picked.uri
  mockWork = null
  const scene = aScene()
  const campaign = aCampaign({ mediaType: 'video', mediaFormat: undefined, highQuality: false })
  await render(<UploadContentCampaign campaign={campaign} scene={scene} />)
  await fireEvent.press(screen.getByLabelText('Gallery'))
  await waitFor(() => expect(mockWork).not.toBeNull())
  return scene
}

const endVideo = () =>
  act(async () => {
    new File(mockWork?.output ?? '').write('video')
    mockWork?.end()
  })

test('a video that is ready while another scene is above waits until this one is visible again', async () => {
  const scene = await beginVideo()
  await act(async () => scene.see(false))
  await endVideo()
  await waitFor(() => expect(screen.getByLabelText('Gallery')).toBeTruthy())
  expect(scenes.calls).toEqual([])
  await act(async () => scene.see(true))
  await act(async () => scene.see(true))
  expect(scenes.calls).toEqual([
    ['push', 'cropper', expect.objectContaining({ uri: mockWork?.output, photoWidth: 640, photoHeight: 480 })],
  ])
  expect(filesLeft()).toHaveLength(2)
  await screen.unmount()
  await waitFor(() => expect(filesLeft()).toEqual([]))
})

test('leaving while a video is converted opens nothing afterwards, and leaves no file', async () => {
  await beginVideo()
  await screen.unmount()
  await endVideo()
  await waitFor(() => expect(filesLeft()).toEqual([]))
  expect(scenes.calls).toEqual([])
})
