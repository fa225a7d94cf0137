import { storage } from '@/platform/storage'

/** Reads and writes JSON in the device's key-value store. */
export const JsonStorage = {
  /** Null when absent or no JSON. Fails when the store can't be read: nobody knows then what it holds. */
  async read(key: string): Promise<unknown> {
    const text = await storage.getItem(key)
    try {
      return JSON.parse(text ?? 'null')
    } catch {
      return null
    }
  },

  /** Never fails: what can't be read counts as absent. */
  getData: (key: string): Promise<unknown> => JsonStorage.read(key).catch(() => null),

  async setData(key: string, value: unknown): Promise<void> {
    await storage.setItem(key, JSON.stringify(value ?? null))
  },
}

/**
 * A record held in memory and stored under one key. `getData` hands out the record itself, not a copy: change it, then
 * store it with `setData`.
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

  /** Lays the fields over the record; one that is undefined becomes absent. */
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
