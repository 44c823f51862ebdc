import { runeSwapPage } from './runeSwapPage';

export default runeSwapPage(
  'ActRuneSwapViewSkin',
  'lake_rune',
  'ui/common/banner_lake_rune',
  'ui/thing/sea_dragon_cyan',
);
