import { createRequire } from 'node:module'

const require = createRequire(import.meta.url)
const EAGER = ['react', 'react-native', 'react/jsx-runtime']

/**
 * Runs each module of the app when it is first used, as on phones: see `inlineRequires` in metro.config.js. Jest otherwise
 * runs it when it is imported.
 */
export default {
  createTransformer({ babelJest, presets: [preset], ...options }) {
    const lazyImports = (name) => !EAGER.includes(name)
    return require(babelJest).default.createTransformer({ ...options, presets: [[preset, { lazyImports }]] })
  },
}
