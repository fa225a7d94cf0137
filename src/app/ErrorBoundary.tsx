import { Component, type ReactNode } from 'react'
import { recordCrashError } from '@/core/analytics'

interface Props {
  /** What it reports as having failed. */
  name: string
  /** Stands in for what has failed; `retry` draws that anew. */
  renderFailure: (retry: () => void) => ReactNode
  children: ReactNode
}

/** Keeps what fails while it is drawn from taking the app with it. React asks for a class here. */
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
