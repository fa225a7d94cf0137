import type { ReactNode } from 'react'

// Screens are tested as they are developed: React draws them and runs their effects twice, and tells of what doesn't bear it.
jest.mock('@testing-library/react-native', () => {
  const { createElement, Fragment, StrictMode } = require('react') as typeof import('react')
  const library: typeof import('@testing-library/react-native') = jest.requireActual('@testing-library/react-native')
  const render: typeof library.render = (screen, options) => {
    const Outer = options?.wrapper ?? Fragment
    const wrapper = ({ children }: { children: ReactNode }) =>
      createElement(StrictMode, null, createElement(Outer, null, children))
    return library.render(screen, { ...options, wrapper })
  }
  return Object.create(library, { render: { value: render } }) // `screen` changes with each test
})
