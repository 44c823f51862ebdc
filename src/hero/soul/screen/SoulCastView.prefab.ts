import { ResPath } from '../../../core/res/ResPath';
import { InputBlocker } from '../../../engine/components/InputBlocker';
import { comp, node, type PrefabNode } from '../../../engine/prefab';
import { riseRow } from '../../../ui/common/attr/attrPrefabs';
import { costList } from '../../../ui/common/cost/costPrefabs';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { valueBar } from '../../../ui/prefabs/bars';
import { button, costButton, iconButton, sideButton } from '../../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { panel } from '../../../ui/prefabs/frames';
import { column, fill, row } from '../../../ui/prefabs/layouts';
import { layoutList } from '../../../ui/prefabs/lists';
import { plate } from '../../../ui/prefabs/pictures';
import { left, outlined, text } from '../../../ui/prefabs/texts';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { attrRise } from '../../growth/growthPrefabs';
import { heroModel } from '../../model/heroModelPrefab';
import { elementRing } from '../ring/elementRing';

const WIDTH = 680;

const effect = (name: string, path: string, scale: number): PrefabNode =>
  node(name, { at: [0, -40], scale }, comp(SpinePlayer, { source: ResPath.effectPath(path) }));

/** It stands on the lower edge and is as high as what it holds. */
const part = (name: string, ...rows: PrefabNode[]): PrefabNode =>
  panel(name, { size: [WIDTH, 0], anchor: [0.5, 0], active: false }, column(12, 18), ...rows);

const runPart = part(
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
      { size: [300, 76] },
      button('adBtn', '', { at: [-50, 0], size: [200, 76], color: 'blue' }),
      text('lb_offer', '', { at: [62, 16], fontSize: 22, ...left }),
      text('lb_card', '月卡免广告', { at: [62, -18], fontSize: 22, color: '#8fc7ff', underline: true, ...left }),
    ),
  ),
);

const rises = (name: string, cell: PrefabNode): PrefabNode =>
  layoutList(name, { size: [640, 0] }, { type: 'vertical', spacingY: 2 }, cell);

const stepPart = part(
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

export default node(
  'SoulCastView',
  { size: [720, 1280] },
  fill(),
  node(
    'top',
    { size: [680, 48] },
    fill({ top: 112 }),
    node('titlePlate', { at: [-140, 0], size: [400, 52] }, plate('ui/common/shade')),
    outlined('lbTitle', '', { at: [-140, 0], size: [380, 44], fontSize: 30, color: GOLD }),
    node('held', { at: [330, 0], anchor: [1, 0.5] }, row(), costList('costs')),
  ),
  node(
    'middle',
    { size: [720, 600] },
    fill({ centerX: 0, centerY: 110 }),
    elementRing(
      {},
      heroModel('figure', { at: [0, -150], scale: 1.6 }),
      node(
        'chooseHint',
        { size: [190, 190], active: false },
        comp(ScaleButton),
        plate('ui/common/slot'),
        text('chooseText', '选择灵将', { fontSize: 30, color: GOLD }),
      ),
    ),
    button('switchBtn', '切 换', { at: [0, -222], size: [140, 56], fontSize: 26 }),
    sideButton('task', '研究', 'icon/book_blue', { at: [-306, 280] }),
    sideButton('talent', '天赋', 'icon/soul_purple', { at: [306, 280] }),
    sideButton('help', '说明', 'icon/info_cyan', { at: [-306, -220] }),
    sideButton('attr', '属性', 'icon/scroll_gold', { at: [306, -220] }),
    effect('gather', 'summon_purple', 2),
    effect('strike', 'burst_gold', 2.4),
    effect('breakthrough', 'shine_gold', 3),
  ),
  node('bottom', { size: [WIDTH, 0] }, fill({ bottom: 128 }), runPart, stepPart),
  node(
    'curtain',
    { active: false, size: [720, 1280] },
    fill({ top: -200, bottom: -200, left: 0, right: 0 }),
    comp(InputBlocker),
  ),
);
