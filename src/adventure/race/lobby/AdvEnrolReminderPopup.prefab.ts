import { node } from '../../../engine/prefab';
import { itemGrid } from '../../../ui/common/item/itemPrefabs';
import { button } from '../../../ui/prefabs/buttons';
import { checkBox } from '../../../ui/prefabs/checkBox';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { panel, popupFrame } from '../../../ui/prefabs/frames';
import { picture } from '../../../ui/prefabs/pictures';
import { left, outlined, text } from '../../../ui/prefabs/texts';

export default popupFrame(
  'AdvEnrolReminderPopup',
  '除魔竞魁',
  [640, 720],
  node(
    'banner',
    { at: [0, 180], scale: 0.92 },
    picture('ui/entry/banner_war_race'),
    outlined('state', '', { at: [-280, 30], ...left, fontSize: 48, color: GOLD }),
    outlined('dates', '', { at: [-280, -40], ...left, fontSize: 28 }),
  ),
  panel(
    'prize',
    { at: [0, -40], size: [580, 200] },
    text('prizeText', '奖励', { at: [0, 72], fontSize: 26, color: MUTED }),
    itemGrid('rewards', { at: [0, -20], perRow: 5 }),
  ),
  button('goBtn', '前往参与', { at: [0, -210], size: [260, 84], fontSize: 32, color: 'green' }),
  checkBox('muted', '今日不再提示', { at: [0, -300] }),
);
