import type { ReactNode } from 'react'

// React draws the screens under test and runs their effects twice, and tells of what doesn't bear it. The app itself runs
// without: in a browser the toolkit's own animations and dialogs end with the first run of their effects.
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
