import { Component, type ReactNode } from 'react'
import { recordCrashError } from '@/core/analytics'

interface Props {
  /** The name of the failed part in the error report. */
  name: string
  /** Rendered instead of the children after an error; `retry` renders them again. */
  renderFailure: (retry: () => void) => ReactNode
  children: ReactNode
}

/** Keeps an error during render from closing the whole app. React requires a class for this. */
export class ErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  state = { hasFailed: false }

  static getDerivedStateFromError = () => ({ hasFailed: true })

  componentDidCatch(error: unknown) {
    recordCrashError(error, this.props.name)
  }

  private retry = () => this.setState({ hasFailed: false })

  render() {
    return this.state.hasFailed ? this.props.renderFailure(this.retry) : this.props.children
  }
}
