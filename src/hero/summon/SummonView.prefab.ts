import { ResPath } from '../../core/res/ResPath';
import { CountdownLabel } from '../../core/time/CountdownLabel';
import { Quality, QualityNameColor } from '../../data/Quality';
import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { costList } from '../../ui/common/cost/costPrefabs';
import { needIcon } from '../../ui/common/item/itemPrefabs';
import { button, iconButton } from '../../ui/prefabs/buttons';
import { checkBox } from '../../ui/prefabs/checkBox';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { titleBar } from '../../ui/prefabs/frames';
import { fill, row } from '../../ui/prefabs/layouts';
import { tabBar } from '../../ui/prefabs/tabs';
import { outlined } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { summonStage } from './summonStagePrefab';

/** How far the two buttons stand from the middle. */
const WAY = 165;
/** Height of the lines below them. */
const NOTE = -68;

/** What a draw costs, above its button. */
const price = (x: number, ...parts: PrefabNode[]): PrefabNode =>
  node('price', { at: [x, 70], size: [0, 44] }, row(), ...parts);

export default summonStage(
  'SummonView',
  'ui/bg/summon_night_bg',
  { at: [0, -110], scale: 3, source: ResPath.spinePath('summon_circle') },
  node(
    'top',
    { size: [720, 200] },
    fill({ top: 18 }),
    titleBar('唤灵阵', { at: [0, 62] }),
    iconButton('helpBtn', 'ui/common/btn_help', { at: [300, 62] }),
    costList('costs', { at: [0, -20] }),
    tabBar('tabs', { at: [0, -90], tab: [170, 64] }),
  ),
  node(
    'bottom',
    { size: [720, 420] },
    fill({ bottom: 0 }),
    outlined('limit', '', { at: [0, -104], fontSize: 20, color: MUTED }),
    price(-WAY, needIcon('onceCost'), outlined('free', '免费', { fontSize: 32, color: GOLD })),
    price(WAY, needIcon('tenCost')),
    button('btn_1', '招募一次', { at: [-WAY, 0], size: [260, 88], fontSize: 32 }),
    button('btn_10', '招募10次', { at: [WAY, 0], size: [260, 88], fontSize: 32, color: 'purple' }),
    node(
      'countdown',
      { at: [-WAY, NOTE] },
      row(0),
      comp(CountdownLabel, { timeNode: ref('countdown'), lb_time: ref('freeTime', GameLabel) }),
      outlined('freeTime', '', { fontSize: 22 }),
      outlined('freeText', '后免费', { fontSize: 22 }),
    ),
    node(
      'promise',
      { at: [WAY, NOTE] },
      row(0),
      outlined('promiseText', '招募10次必得', { fontSize: 22 }),
      outlined('promiseHero', '红将', { fontSize: 24, color: QualityNameColor[Quality.Red] }),
    ),
    checkBox('toggle', '跳过动画', { at: [0, -148] }),
    iconButton('closeBtn', 'ui/common/btn_back', { at: [-300, -148] }),
  ),
);
