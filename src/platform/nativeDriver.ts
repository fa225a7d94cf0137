/** For `useNativeDriver`: whether opacity and transforms can be animated outside the script's thread. */
export const nativeDriver = true
