import { StyleSheet, Text, View } from 'react-native'
import { Pager } from '@/components/Pager'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import type { PageProps } from './Widgets'

const numbers = [1, 2, 3, 4]

/** Pages side by side, each with pages one below another. */
export const Pages = ({ onEvent }: PageProps) => (
  <Pager horizontal initialPage={1} onPage={(index) => onEvent(`column ${index + 1}`)}>
    {numbers.map((column) => (
      <Pager key={column} onPage={(index) => onEvent(`column ${column}, page ${index + 1}`)}>
        {numbers.map((page) => (
          <View key={page} style={[styles.page, { backgroundColor: page % 2 ? Colors.gray6 : Colors.white }]}>
            <TouchableOpacityDebounced onPress={() => onEvent(`pressed ${column}.${page}`)}>
              <Text style={FontStyle.text_medium_33}>{`${column}.${page}`}</Text>
            </TouchableOpacityDebounced>
          </View>
        ))}
      </Pager>
    ))}
  </Pager>
)

const styles = StyleSheet.create({ page: { flex: 1, alignItems: 'center', justifyContent: 'center' } })
