import type { ReactNode } from 'react'

// Renders screens in strict mode, as in development: React renders them and runs their effects twice, and reports code
// that can't handle that.
jest.mock('@testing-library/react-native', () => {
  const { createElement, Fragment, StrictMode } = require('react') as typeof import('react')
  const library: typeof import('@testing-library/react-native') = jest.requireActual('@testing-library/react-native')
  const render: typeof library.render = (screen, options) => {
    const Outer = options?.wrapper ?? Fragment
    const wrapper = ({ children }: { children: ReactNode }) =>
      createElement(StrictMode, null, createElement(Outer, null, children))
    return library.render(screen, { ...options, wrapper })
  }
  return Object.create(library, { render: { value: render } }) // not a copy, since `screen` changes with each test
})
