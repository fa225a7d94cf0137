import { memo, useDeferredValue, useMemo } from 'react'
import { Text, View } from 'react-native'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { followLink } from '@/navigation/openers'
import { Colors } from '@/theme/Colors'
import { ScaledSheet, scale } from '@/theme/scale'
import { maxHtmlImageWidth } from '@/theme/sizes'
import { HtmlImage } from './HtmlImage'
import { type HtmlLook, HtmlParagraph } from './HtmlParagraph'
import { type HtmlBlock, parseHtml } from './parseHtml'

interface Look extends HtmlLook {
  maxImageWidth?: number
}

interface Props extends Look {
  /** A text as users and the service write it, or what `truncateHtml` has left of one. */
  html: string | HtmlBlock[]
  /** Between paragraphs. */
  gap?: number
}

/** Draws the texts that users write. Nothing in them ever runs. */
export const HtmlText = memo(function HtmlText({ html, gap, ...look }: Props) {
  const all = useMemo(() => (typeof html === 'string' ? parseHtml(html) : html), [html])
  // What a long text holds further down is drawn between the frames, so that its list scrolls on.
  const blocks = useDeferredValue(all, all.length > 12 ? all.slice(0, 12) : all)
  const draw = (block: HtmlBlock) => <Entry key={block.key} block={block} {...look} />
  return (
    <View style={{ gap }}>
      {neighbours(blocks, 'row').map((row) =>
        row[0].format.row ? (
          <View key={row[0].key} style={[styles.row, styles.columns]}>
            {neighbours(row, 'cell').map((cell) => (
              <View key={cell[0].key} style={styles.column}>
                {cell.map(draw)}
              </View>
            ))}
          </View>
        ) : (
          draw(row[0])
        ),
      )}
    </View>
  )
})

/** The blocks of a table's row or cell together, all others alone. */
function neighbours(blocks: HtmlBlock[], place: 'row' | 'cell') {
  const groups: [HtmlBlock, ...HtmlBlock[]][] = []
  for (const block of blocks) {
    const group = groups.at(-1)
    if (group && block.format[place] && group[0].format[place] === block.format[place]) group.push(block)
    else groups.push([block])
  }
  return groups
}

const INDENT = scale(18)

/** A block in its list, with its marker. */
function Entry({ block, ...look }: Look & { block: HtmlBlock }) {
  const { marker, format } = block
  if (!format.depth) return <Block block={block} {...look} />
  // Deeper lists begin where the fourth does, so that room is left for their texts.
  const indent = INDENT * Math.min(format.depth, 4)
  return (
    <View style={[styles.row, { paddingLeft: marker ? indent - INDENT : indent }]}>
      {marker && <Text style={[look.style, styles.marker]}>{marker}</Text>}
      <View style={styles.column}>
        <Block block={block} {...look} />
      </View>
    </View>
  )
}

function Block({ block, maxImageWidth = maxHtmlImageWidth, ...look }: Look & { block: HtmlBlock }) {
  const { format, runs, picture } = block
  if (runs) return <HtmlParagraph format={format} runs={runs} {...look} />
  if (!picture) return <View style={styles.line} />
  const { link } = format
  const image = <HtmlImage picture={picture} maxWidth={maxImageWidth} />
  if (!link) return image
  const { onLinkPress = followLink } = look
  return (
    <TouchableOpacityDebounced accessibilityRole="link" onPress={() => onLinkPress(link.href, link.target)}>
      {image}
    </TouchableOpacityDebounced>
  )
}

const styles = ScaledSheet.create({
  row: { flexDirection: 'row' },
  columns: { columnGap: '10@s' },
  column: { flex: 1 },
  marker: { minWidth: INDENT },
  line: { height: 1, marginVertical: '8@s', backgroundColor: Colors.gray6 },
})
