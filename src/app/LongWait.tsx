import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { Spinner } from '@/theme/Spinner'

interface Props {
  /** Milliseconds before the spinner appears. */
  delay?: number
}

/** Shows a spinner, but only if the wait is long. */
export function LongWait({ delay = 1000 }: Props) {
  const [isLong, setIsLong] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), delay)
    return () => clearTimeout(timer)
  }, [delay])
  return isLong && <Spinner style={StyleSheet.absoluteFill} />
}
