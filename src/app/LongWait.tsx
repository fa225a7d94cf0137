import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { Spinner } from '@/theme/Spinner'

const PATIENCE = 1000

/** Nothing at first, then a spinner. */
export function LongWait() {
  const [isLong, setIsLong] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), PATIENCE)
    return () => clearTimeout(timer)
  }, [])
  return isLong && <Spinner style={StyleSheet.absoluteFill} />
}
