import { storage } from '@/platform/storage'

/** Reads and writes JSON in the device's key-value store. */
export const JsonStorage = {
  /** Null if there is no value, or no JSON. Rejects if the storage can't be read, since there may be a value. */
  async read(key: string): Promise<unknown> {
    const text = await storage.getItem(key)
    try {
      return JSON.parse(text ?? 'null')
    } catch {
      return null
    }
  },

  /** Like `read`, but resolves with null instead of rejecting. */
  getData: (key: string): Promise<unknown> => JsonStorage.read(key).catch(() => null),

  async setData(key: string, value: unknown): Promise<void> {
    await storage.setItem(key, JSON.stringify(value ?? null))
  },
}

/**
 * A record that is kept in memory and stored under one key. `getData` returns the record itself, not a copy: after a
 * change, store it with `setData`.
 */
export class PersistedStorage<T extends object> {
  constructor(
    readonly storageKey: string,
    protected data: T | null = null,
  ) {}

  getData(): T | null {
    return this.data
  }

  setData(data: T | null): Promise<void> {
    this.data = data
    return this.persist()
  }

  /** Merges the fields into the record. Undefined removes a field. */
  updateData(fields: Partial<T>): Promise<void> {
    if (this.data) Object.assign(this.data, fields)
    else this.data = fields as T
    return this.persist()
  }

  persist(): Promise<void> {
    return JsonStorage.setData(this.storageKey, this.data)
  }

  async hidrate(): Promise<T | null> {
    const stored = await JsonStorage.getData(this.storageKey)
    this.data = typeof stored === 'object' ? (stored as T | null) : null
    return this.data
  }
}
