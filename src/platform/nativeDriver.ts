/** Whether animations of opacity and transforms can run on the phone's own animation thread. */
export const nativeDriver = true
