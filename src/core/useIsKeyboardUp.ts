import { useEffect, useState } from 'react'
import { keyboard } from '@/platform/keyboard'

/** Whether the on-screen keyboard is open. */
export function useIsKeyboardUp() {
  const [isUp, setUp] = useState(false)
  useEffect(() => {
    const follow = (isUp: boolean) => () => setUp(isUp)
    return keyboard.subscribe(follow(true), follow(false))
  }, [])
  return isUp
}
