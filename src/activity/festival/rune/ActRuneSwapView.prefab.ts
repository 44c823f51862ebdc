import { runeSwapPage } from './runeSwapPage';

export default runeSwapPage(
  'ActRuneSwapView',
  'night_forest',
  'ui/common/banner_night_forest',
  'ui/thing/cauldron_purple',
);
