import { ScrollView } from 'react-native'
import { HtmlText } from '@/components/html/HtmlText'
import { truncateHtml } from '@/components/html/truncateHtml'
import { BaseUrl } from '@/core/AppConstants'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Section } from './Section'
import type { PageProps } from './Widgets'

const photo = `${BaseUrl}photos/boats.webp`

const description = `
  <h2>Light &amp; shade</h2>
  <p>Show us <b>where the day ends</b>: <i>in your street</i>, <u>on your roof</u>, <s>on the moon</s> &#128522;</p>
  <p>&nbsp;</p>
  <p>Read the <a href="https://example.com/rules">rules</a>, see the
    <a href="https://example.com/tournament/42">competition</a>, or <a href="mailto:help@example.com">write to us</a>.
    <a href="javascript:alert(1)">This link</a> leads nowhere.<br>A new line begins here.</p>
  <ul><li>One photo a day</li><li>No filters:<ol><li>no black and white, since colours are what we are after</li>
    <li>no frames</li></ol></li></ul>
  <hr>
  <table><tr><th>Place</th><th>Prize</th></tr><tr><td>1st</td><td>A week at the lake for two and a lamp</td></tr>
    <tr><td>2nd</td><td>100 credits</td></tr></table>
  <p style="text-align: center">With thanks to all who take part</p>
  <p><img src="${photo}" alt="Boats"></p>
  <p><a href="https://example.com/lamp"><img src="${photo}" width="90" height="60"></a></p>`

export const Texts = ({ onEvent }: PageProps) => (
  <ScrollView style={{ backgroundColor: Colors.white }}>
    <Section title="a description">
      <HtmlText html={description} style={FontStyle.text_normal_14_l18} selectable />
    </Section>
    <Section title="cut after 60 characters">
      <HtmlText html={truncateHtml(description, 60, '...').html} style={FontStyle.text_regular_13} />
    </Section>
    <Section title="typed without markup, with space between paragraphs">
      <HtmlText html={'One line\nanother --- line'} style={FontStyle.text_regular_13} />
      <HtmlText
        html={'<p>Rules</p><p>Ask <a href="https://example.com/a">Ada</a></p>'}
        style={FontStyle.text_book_14}
        gap={10}
        onLinkPress={onEvent}
      />
    </Section>
  </ScrollView>
)
