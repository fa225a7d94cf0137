import { Stop } from 'react-native-svg'

/** The children of an SVG gradient. A function, because on phones they can't be wrapped in a component. */
export const gradientStops = (colors: string[], opacity = 1) =>
  colors.map((color, index) => (
    <Stop
      // biome-ignore lint/suspicious/noArrayIndexKey: a colour may be repeated
      key={index}
      offset={index / Math.max(1, colors.length - 1)}
      stopColor={color}
      stopOpacity={opacity}
    />
  ))
