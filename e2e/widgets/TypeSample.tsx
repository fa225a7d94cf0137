import type { ComponentType } from 'react'
import { ScrollView } from 'react-native'
import * as kit from '@/components/typography'

/** The design's names for its colours. Screens use `Colors` instead. */
const DesignColorTokens = {
  black: 'rgb(0,0,0)',
  grey00: 'rgb(51,53,65)',
  grey01: 'rgb(95,98,106)',
  grey02: 'rgb(132,141,160)',
  grey03: 'rgb(164,172,191)',
  grey04: 'rgb(230,232,240)',
  grey05: 'rgb(244,245,248)',
  gray06: 'rgb(250,251,255)',
  white: 'rgb(255,255,255)',
  qlv_light: 'rgb(105,232,222)',
  qlv_dark: 'rgb(34,214,196)',
  blue: 'rgb(0,127,255)',
  blue_light: 'rgb(33,159,244)',
  violet: 'rgb(143,53,216)',
  red: 'rgb(244,39,87)',
  yellow: 'rgb(250,178,0)',
  green: 'rgb(33,186,20)',
  bronze: 'rgb(242,168,113)',
  silver: 'rgb(214,217,229)',
  gold: 'rgb(255,212,105)',
  platinum: 'rgb(167,218,254)',
}

const { Container, ContainerRow, Column, TextRegular13 } = kit
const texts = Object.entries(kit).filter(([name]) => name.startsWith('Text')) as [
  string,
  ComponentType<kit.TypeProps>,
][]
const inks = Object.values(DesignColorTokens).filter((_, i) => i < 5 || i > 8)

/** The type scale in the design's colours. */
export const BaseText = () => (
  <ScrollView>
    <Container>
      {texts.map(([name, Sample], i) => (
        <Sample key={name} colorText={inks[i % inks.length]}>
          {name}
        </Sample>
      ))}
    </Container>
    {[[1, 4, 1], [3, 3], [2, 3, 2], [6]].map((row) => (
      <ContainerRow key={row.join()}>
        {row.map((length, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the rows never change
          <Column key={i} length={length} first={i === 0} last={i === row.length - 1}>
            <TextRegular13 backgroundColor={DesignColorTokens.grey04}>{length}</TextRegular13>
          </Column>
        ))}
      </ContainerRow>
    ))}
    {Object.entries(DesignColorTokens).map(([name, color]) => (
      <TextRegular13 key={name} backgroundColor={color}>
        {name}
      </TextRegular13>
    ))}
  </ScrollView>
)
