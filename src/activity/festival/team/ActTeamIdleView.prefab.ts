import { itemGrid } from '../../../ui/common/item/itemPrefabs';
import { valueBar } from '../../../ui/prefabs/bars';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { panel } from '../../../ui/prefabs/frames';
import { fill } from '../../../ui/prefabs/layouts';
import { sprite } from '../../../ui/prefabs/pictures';
import { left, outlined, text } from '../../../ui/prefabs/texts';
import { teamPage } from './teamPage';

export default teamPage(
  'ActTeamIdleView',
  'ui/bg/bg_night_camp_meadow',
  '和道友一起挂机，人越多收益越高',
  panel(
    'income',
    { size: [692, 300] },
    fill({ bottom: 8 }),
    outlined('rate', '', { at: [-326, 116], size: [300, 36], fontSize: 28, color: GOLD, ...left }),
    sprite('chest', { at: [-272, 40], size: [100, 100] }),
    outlined('full', '已满', { at: [-272, -4], fontSize: 28, color: '#ff8a6b' }),
    text('elapsedCaption', '已挂机', { at: [-200, 62], fontSize: 22, color: MUTED, ...left }),
    outlined('elapsed', '', { at: [-120, 62], fontSize: 26, ...left }),
    valueBar('elapsedBar', { at: [-70, 24], size: [260, 24], fill: 'green', hasText: false }),
    itemGrid('rewards', { at: [-110, -76], perRow: 4, scale: 0.9 }),
    button('claimBtn', '领取', { at: [220, 40], color: 'green' }),
  ),
);
