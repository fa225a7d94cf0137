import { BlurView } from 'expo-blur'
import type { BlurProps } from './Blur.types'

export function Blur(props: BlurProps) {
  return <BlurView {...props} />
}
