import { Stop } from 'react-native-svg'

/** What a gradient of the vector drawings takes as its children; on phones they can't be a component of their own. */
export const gradientStops = (colors: string[], opacity = 1) =>
  colors.map((color, index) => (
    <Stop
      // biome-ignore lint/suspicious/noArrayIndexKey: a colour may come twice
      key={index}
      offset={index / Math.max(1, colors.length - 1)}
      stopColor={color}
      stopOpacity={opacity}
    />
  ))
