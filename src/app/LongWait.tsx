import { PureComponent } from 'react'
import { StyleSheet } from 'react-native'
import { Spinner } from '@/theme/Spinner'

const PATIENCE = 1000

/** Nothing at first, then a spinner. */
export class LongWait extends PureComponent<object, { isLong: boolean }> {
  state = { isLong: false }
  private timer?: ReturnType<typeof setTimeout>

  componentDidMount() {
    this.timer = setTimeout(() => this.setState({ isLong: true }), PATIENCE)
  }

  componentWillUnmount() {
    clearTimeout(this.timer)
  }

  render() {
    return this.state.isLong && <Spinner style={StyleSheet.absoluteFill} />
  }
}
