import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { Spinner } from '@/theme/Spinner'

interface Props {
  /** Milliseconds without a spinner. */
  patience?: number
}

/** Nothing at first, then a spinner. */
export function LongWait({ patience = 1000 }: Props) {
  const [isLong, setIsLong] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), patience)
    return () => clearTimeout(timer)
  }, [patience])
  return isLong && <Spinner style={StyleSheet.absoluteFill} />
}
