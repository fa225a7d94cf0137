import { files } from '@/platform/files'

/** Files that a screen creates, and that are deleted when it closes. */
export class TemporaryFiles {
  isStopped = false
  private uris: string[] = []

  /** Remembers a file to delete it later. If the screen has already closed, deletes it at once and returns false. */
  keep(uri: string) {
    this.uris.push(uri)
    if (this.isStopped) this.remove()
    return !this.isStopped
  }

  remove() {
    for (const uri of this.uris.splice(0)) files.remove(uri).catch(() => {}) // the system deletes them some day
  }

  stop() {
    this.isStopped = true
    this.remove()
  }
}
