import type { ServiceRequest } from './routes.ts'
import { SERVICE } from './world/pictures.ts'

/** The requested page, in the format that all paged lists have. */
export function pageOf<Item>(items: readonly Item[], { path, query }: ServiceRequest, size = 10) {
  const page = Math.max(1, Number(query.page) || 1)
  const last = Math.max(1, Math.ceil(items.length / size))
  const addressOf = (number: number) =>
    `${SERVICE}${path}?${new URLSearchParams({ ...query, page: String(number) }).toString()}`
  return {
    current_page: page,
    last_page: last,
    per_page: size,
    total: items.length,
    first_page_url: addressOf(1),
    next_page_url: page < last ? addressOf(page + 1) : null,
    data: items.slice((page - 1) * size, page * size),
  }
}
