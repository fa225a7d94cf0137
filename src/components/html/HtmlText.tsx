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
  /** HTML from users or the service, or the result of `truncateHtml`. */
  html: string | HtmlBlock[]
  /** Space between paragraphs. */
  gap?: number
}

/** Renders HTML that users wrote. Scripts in it never run. */
export const HtmlText = memo(function HtmlText({ html, gap, ...look }: Props) {
  const all = useMemo(() => (typeof html === 'string' ? parseHtml(html) : html), [html])
  // The rest of a long text renders later, in small steps, so that the list around it scrolls smoothly.
  const blocks = useDeferredValue(all, all.length > 12 ? all.slice(0, 12) : all)
  const renderBlock = (block: HtmlBlock) => <Entry key={block.key} block={block} {...look} />
  return (
    <View style={{ gap }}>
      {groupBlocks(blocks, 'row').map((row) =>
        row[0].format.row ? (
          <View key={row[0].key} style={[styles.row, styles.columns]}>
            {groupBlocks(row, 'cell').map((cell) => (
              <View key={cell[0].key} style={styles.column}>
                {cell.map(renderBlock)}
              </View>
            ))}
          </View>
        ) : (
          renderBlock(row[0])
        ),
      )}
    </View>
  )
})

/** Groups the blocks that share a table row or cell. Every other block is a group of its own. */
function groupBlocks(blocks: HtmlBlock[], place: 'row' | 'cell') {
  const groups: [HtmlBlock, ...HtmlBlock[]][] = []
  for (const block of blocks) {
    const group = groups.at(-1)
    if (group && block.format[place] && group[0].format[place] === block.format[place]) group.push(block)
    else groups.push([block])
  }
  return groups
}

const INDENT = scale(18)

/** A block, indented and with its marker if it belongs to a list. */
function Entry({ block, ...look }: Look & { block: HtmlBlock }) {
  const { marker, format } = block
  if (!format.depth) return <Block block={block} {...look} />
  // Lists below the fourth level get no further indent, so that there is room for their text.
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
