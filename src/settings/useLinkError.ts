import { useEffect, useRef } from 'react'
import { showError } from '@/navigation/message'

/** Tells why a link back into the app has linked no account; the same text is told once. */
export function useLinkError(text: string | undefined) {
  const told = useRef<string>(undefined)
  useEffect(() => {
    if (!text || text === told.current) return
    told.current = text
    showError(text)
  }, [text])
}
