import { Modal as NativeModal } from 'react-native'
import type { ModalProps } from './Modal.types'

/** What lies above everything else for as long as it is drawn. */
export const Modal = (props: ModalProps) => <NativeModal transparent animationType="fade" {...props} />
