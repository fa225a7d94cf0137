import type { ImageRequireSource } from 'react-native'
import level_bronze from '@/assets/level_bronze.webp'
import level_gold from '@/assets/level_gold.webp'
import level_platinum from '@/assets/level_platinum.webp'
import level_silver from '@/assets/level_silver.webp'
import level_wood from '@/assets/level_wood.webp'
import { USER_LEVEL_BRONZE, USER_LEVEL_GOLD, USER_LEVEL_SILVER, USER_LEVEL_WOOD } from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'

export interface LevelInfo {
  image: ImageRequireSource
  color: string
  color_badge: string
  /** "Gold level" */
  level_label: string
  /** "Gold" */
  label: string
}

const platinum: LevelInfo = {
  image: level_platinum,
  color: Colors.platinum,
  color_badge: Colors.platinum_o1,
  level_label: Strings.text_level_platinum,
  label: Strings.label_platinum,
}

const levels: Record<number, LevelInfo> = {
  [USER_LEVEL_WOOD]: {
    image: level_wood,
    color: Colors.wood,
    color_badge: Colors.wood_o1,
    level_label: Strings.text_level_wood,
    label: Strings.label_wood,
  },
  [USER_LEVEL_BRONZE]: {
    image: level_bronze,
    color: Colors.bronze,
    color_badge: Colors.bronze_o1,
    level_label: Strings.text_level_bronze,
    label: Strings.label_bronze,
  },
  [USER_LEVEL_SILVER]: {
    image: level_silver,
    color: Colors.silver,
    color_badge: Colors.silver_o1,
    level_label: Strings.text_level_silver,
    label: Strings.label_silver,
  },
  [USER_LEVEL_GOLD]: {
    image: level_gold,
    color: Colors.gold,
    color_badge: Colors.gold_o1,
    level_label: Strings.text_level_gold,
    label: Strings.label_gold,
  },
}

export const getLevelInfo = (level?: number | null): LevelInfo => levels[level ?? -1] ?? platinum
