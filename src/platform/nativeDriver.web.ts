export const nativeDriver = false
