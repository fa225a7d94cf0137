import type { UploadFiles } from './uploadFiles.types'

// A phone's files stay where they are.
export const uploadFiles: UploadFiles = {
  keep: async (uri) => ({ kept: uri, shown: uri }),
  release: async () => {},
}
