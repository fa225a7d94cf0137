import type { UploadFiles } from './uploadFiles.types'

// A phone's files stay where they are.
export const uploadFiles: UploadFiles = {
  addressOfCopy: (uri) => uri,
  copy: async (uri) => uri,
  release: async () => {},
}
