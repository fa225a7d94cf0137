import { HtmlText } from '@/components/html/HtmlText'
import { openUrl } from '@/navigation/openers'
import { FontStyle } from '@/theme/FontStyle'

const openLink = (href: string) => openUrl(href, href, true)

/** The text of a post or a comment. Its links open outside the app. */
export const PostText = ({ html }: { html: string }) => (
  <HtmlText html={html} style={FontStyle.text_regular_13} onLinkPress={openLink} />
)
