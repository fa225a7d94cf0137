import { useEffect, useRef } from 'react'
import { showError } from '@/navigation/message'

/** Shows why a link back into the app has linked no account. The same text is shown only once. */
export function useLinkError(text: string | undefined) {
  const shown = useRef<string>(undefined)
  useEffect(() => {
    if (!text || text === shown.current) return
    shown.current = text
    showError(text)
  }, [text])
}
