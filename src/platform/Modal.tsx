import { Modal as NativeModal } from 'react-native'
import type { ModalProps } from './Modal.types'

/** Shows its children above everything else while it is mounted. */
export const Modal = (props: ModalProps) => <NativeModal transparent animationType="fade" {...props} />
