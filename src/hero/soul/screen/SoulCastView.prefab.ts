import { comp, node, type PrefabNode } from '../../../engine/prefab';
import { riseRow } from '../../../ui/common/attr/attrPrefabs';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { valueBar } from '../../../ui/prefabs/bars';
import { button, costButton, iconButton } from '../../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { row } from '../../../ui/prefabs/layouts';
import { layoutList } from '../../../ui/prefabs/lists';
import { plate } from '../../../ui/prefabs/pictures';
import { left, outlined, text } from '../../../ui/prefabs/texts';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { attrRise } from '../../growth/growthPrefabs';
import { heroModel } from '../../model/heroModelPrefab';
import { castPage, castPart } from '../page/castPagePrefab';

const runPart = castPart(
  'runPart',
  text('timeText', '铸魂冷却倒计时', { fontSize: 24, color: MUTED }),
  outlined('lbTime', '', { size: [300, 56], fontSize: 48, color: GOLD }),
  node(
    'progress',
    { size: [560, 40] },
    valueBar('barTime', { size: [560, 32] }),
    node('gainPlace', { at: [240, 30] }, outlined('gain', '+1', { fontSize: 30, color: '#9dff6a', active: false })),
  ),
  node(
    'actions',
    { size: [0, 76] },
    row(40),
    button('speedBtn', '立即加速', { size: [220, 76], color: 'green' }),
    node(
      'adverts',
      { size: [300, 76], active: false },
      button('adBtn', '', { at: [-50, 0], size: [200, 76], color: 'blue' }),
      text('lb_offer', '', { at: [62, 16], fontSize: 22, ...left }),
      text('lb_card', '月卡免广告', { at: [62, -18], fontSize: 22, color: '#8fc7ff', underline: true, ...left }),
    ),
  ),
);

const rises = (name: string, cell: PrefabNode): PrefabNode =>
  layoutList(name, { size: [640, 0] }, { type: 'vertical', spacingY: 2 }, cell);

const stepPart = castPart(
  'stepPart',
  rises('sums', riseRow('sum', { size: [640, 46] })),
  rises('factors', attrRise('factor')),
  node(
    'price',
    { size: [640, 112] },
    node(
      'material',
      { at: [-110, 0], size: [360, 100] },
      itemIcon('materialIcon', { at: [-148, 0], scale: 0.8 }, { touchEnabled: true, showNum: false }),
      text('materialName', '', { at: [-94, 24], size: [230, 36], fontSize: 24, ...left }),
      valueBar('barCost', { at: [6, -20], size: [200, 30], fill: 'green' }),
      iconButton('btnAdd', 'ui/common/btn_plus', { at: [134, -20] }),
    ),
    costButton('btnFun', '', { at: [206, 0], size: [220, 100], fontSize: 30 }),
  ),
);

export default castPage('SoulCastView', {
  centre: [
    heroModel('figure', { at: [0, -150], scale: 1.6 }),
    node(
      'chooseHint',
      { size: [190, 190], active: false },
      comp(ScaleButton),
      plate('ui/common/slot'),
      text('chooseText', '选择灵将', { fontSize: 30, color: GOLD }),
    ),
  ],
  buttons: [
    ['task', '研究', 'icon/book_blue'],
    ['talent', '天赋', 'icon/soul_purple'],
    ['help', '说明', 'icon/info_cyan'],
    ['attr', '属性', 'icon/scroll_gold'],
  ],
  parts: [runPart, stepPart],
});
