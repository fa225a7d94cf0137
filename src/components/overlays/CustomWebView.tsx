import { PureComponent } from 'react'
import { View } from 'react-native'
import { setHidePushOnAppStateChange } from '@/core/AppConstants'
import { WebPage } from '@/platform/WebPage'
import { CustomWebViewStyle } from '@/theme/sheets/CustomWebViewStyle'

export interface CustomWebViewOptions {
  url: string
  /** Of the bar. */
  title?: string
}

/** A page of the web inside the app. */
export class CustomWebView extends PureComponent<CustomWebViewOptions> {
  componentDidMount() {
    // A page that opens another app keeps the in-app banner.
    setHidePushOnAppStateChange(false)
  }

  componentWillUnmount() {
    setHidePushOnAppStateChange(true)
  }

  render() {
    return (
      <View style={CustomWebViewStyle.fullWidth}>
        <WebPage url={this.props.url} style={CustomWebViewStyle.fullWidth} />
      </View>
    )
  }
}
