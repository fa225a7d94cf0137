import { File, UploadType } from 'expo-file-system'
import { device } from './device'
import type { FormFiles } from './formFile.types'
import { currentAddress } from './uploadFiles'

const sendLarge: FormFiles['sendLarge'] = async (field, { uri, type }, request) => {
  const { address, headers, timeout, onUploadProgress } = request
  let silence: ReturnType<typeof setTimeout> | undefined
  // Like other requests on iOS, it times out when nothing moves for that long. iOS itself ends it after a silent minute.
  const listen = () => {
    clearTimeout(silence)
    if (timeout) silence = setTimeout(() => upload.cancel(), timeout)
  }
  const upload = new File(currentAddress(uri)).createUploadTask(address, {
    uploadType: UploadType.MULTIPART,
    // A background upload goes on after the app has closed, and the next start would send the video again.
    sessionType: 'foreground',
    fieldName: field,
    mimeType: type,
    headers,
    onProgress({ bytesSent, totalBytes }) {
      listen()
      onUploadProgress?.({ loaded: bytesSent, total: totalBytes })
    },
  })
  listen()
  try {
    const { status, body } = await upload.uploadAsync()
    return { status, text: body }
  } catch (failure) {
    if (upload.state === 'cancelled') return null
    throw failure
  } finally {
    clearTimeout(silence)
  }
}

export const formFile: FormFiles = {
  async append(form, field, file) {
    const uri = currentAddress(file.uri)
    // On iOS, a request whose file is gone would never end.
    if (!new File(uri).exists) throw new Error('The file is gone')
    form.append(field, { ...file, uri } as unknown as Blob)
  },
  sendLarge: device.os === 'ios' ? sendLarge : undefined,
}
