import { ResPath } from '../../core/res/ResPath';
import { comp, node, ref } from '../../engine/prefab';
import { costList } from '../../ui/common/cost/costPrefabs';
import { SpineModelComponent } from '../../ui/common/model/SpineModelComponent';
import { MUTED } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { text } from '../../ui/prefabs/texts';
import { wareCell } from './wareCell';

export default popupFrame(
  'ShopExchangePopup',
  '引魂商店',
  [716, 740],
  node(
    'keeper',
    { at: [-262, 360] },
    comp(SpineModelComponent, { source: ResPath.modelPath('1008/1008'), isFlipX: true }),
  ),
  costList('currencies', { at: [0, 286] }),
  scrollList(
    'wares',
    { at: [0, -46], size: [680, 590] },
    { type: 'grid', spacingX: 8, spacingY: 10, paddingTop: 6 },
    wareCell('ware'),
    { itemClassName: 'ShopWareItem', emptyTip: ref('emptyTip') },
  ),
  text('emptyTip', '货物已售空，请稍后再来', { fontSize: 26, color: MUTED }),
);
