import { files } from '@/platform/files'

/** Files that a screen makes, and that are needed for as long as it is there. */
export class TemporaryFiles {
  isStopped = false
  private uris: string[] = []

  /** Notes a file for its end; false when that has come: the screen has gone meanwhile. */
  keep(uri: string) {
    this.uris.push(uri)
    if (this.isStopped) this.remove()
    return !this.isStopped
  }

  remove() {
    for (const uri of this.uris.splice(0)) files.remove(uri).catch(() => {}) // the system clears them some day
  }

  stop() {
    this.isStopped = true
    this.remove()
  }
}
