import { ScrollView, View } from 'react-native'
import { CustomButton, type CustomButtonProps } from '@/components/CustomButton'
import { MultiFunctionButton } from '@/components/MultiFunctionButton'
import { RippleButton } from '@/components/RippleButton'
import { TouchableHighlightDebounced } from '@/components/TouchableHighlightDebounced'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Colors } from '@/theme/Colors'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import { Section } from './Section'
import type { PageProps } from './Widgets'

const types = [
  'primary',
  'primary-outline',
  'primary-white',
  'secondary',
  'gray-button',
  'primary-gray-button',
  'secondary-gray-button',
  'red-button',
  'outline-white',
  'outline-gray',
  'outline-blue',
] satisfies CustomButtonProps['type'][]

export const Buttons = ({ onEvent }: PageProps) => (
  <ScrollView>
    {types.map((type) => (
      <Section key={type} title={type} row>
        <View style={type === 'outline-white' && styles.dark}>
          <CustomButton type={type} text="Continue" onPress={() => onEvent(type)} />
        </View>
        <CustomButton type={type} text="Continue" disabled onPress={() => onEvent(`disabled ${type}`)} />
        <CustomButton type={type} text="Continue" loading onPress={() => onEvent(`loading ${type}`)} />
      </Section>
    ))}
    <Section title="icon, thumbnail" row>
      <CustomButton type="gray-button" text="Comment" showIcon iconSize={scale(10)} />
      <CustomButton type="primary-gray-button" text="Vote" showIcon iconName="magnify" iconSize={scale(14)} />
      <CustomButton text="With a picture" thumbnail="/none.png" thumbnailSize={scale(24)} />
    </Section>
    <Section title="glyphs" row>
      <RippleButton name="back" size={scale(25)} color={Colors.black} onPress={() => onEvent('ripple')} />
      <MultiFunctionButton size={scale(20)} onPress={() => onEvent('more')} />
      <TouchableOpacityDebounced onPress={() => onEvent('opacity')}>
        <Icon name="magnify" size={scale(25)} />
      </TouchableOpacityDebounced>
      <TouchableHighlightDebounced underlayColor={Colors.gray6} onPress={() => onEvent('highlight')}>
        <Icon name="cup" size={scale(25)} />
      </TouchableHighlightDebounced>
    </Section>
  </ScrollView>
)

const styles = ScaledSheet.create({ dark: { padding: '8@s', backgroundColor: Colors.darkGray } })
