import { configure } from '@testing-library/react-native'

// What a test waits for comes at once, but for a machine that is busy with other things as well.
configure({ asyncUtilTimeout: 15_000 })
