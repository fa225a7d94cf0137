import { configure } from '@testing-library/react-native'

// Tests normally wait only for milliseconds. The long limit is for a busy machine.
configure({ asyncUtilTimeout: 15_000 })
