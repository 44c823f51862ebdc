import { node, type PrefabNode } from '../../engine/prefab';
import { riseRow } from '../../ui/common/attr/attrPrefabs';
import { costList } from '../../ui/common/cost/costPrefabs';
import { button, costButton, iconButton } from '../../ui/prefabs/buttons';
import { checkBox } from '../../ui/prefabs/checkBox';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { columnPopup, panel } from '../../ui/prefabs/frames';
import { column, row } from '../../ui/prefabs/layouts';
import { layoutList } from '../../ui/prefabs/lists';
import { picture, plate } from '../../ui/prefabs/pictures';
import { tabBar } from '../../ui/prefabs/tabs';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { fishingAttrRow, tackleSlot } from '../fishingPrefabs';

const WIDTH = 624;
const HALF = 306;

/** Random attributes, or what there is instead of them. */
const rolled = (name: string, title: string, list: string, tip: string, hint: string): PrefabNode =>
  panel(
    name,
    { size: [HALF, 236] },
    text(`${name}Title`, title, { at: [0, 92], fontSize: 24, color: GOLD }),
    layoutList(
      list,
      { at: [0, 66], anchor: [0.5, 1] },
      { type: 'vertical', spacingY: 4 },
      fishingAttrRow(`${name}Attr`, { size: [286, 44] }),
    ),
    text(tip, hint, { at: [0, -8], size: [250, 80], fontSize: 22, lineHeight: 30, color: MUTED }),
  );

export default columnPopup(
  'FishingEquipUpgradeView',
  '法器信息',
  { width: 680, spacing: 14 },
  node(
    'stage',
    { size: [WIDTH, 240] },
    plate('ui/common/panel'),
    tackleSlot('piece', { at: [-206, 26], scale: 1.4 }),
    outlined('levelName', '', { at: [-206, -82], fontSize: 26, color: GOLD }),
    text('totalTitle', '等级加成', { at: [-76, 92], fontSize: 24, color: MUTED, ...left }),
    layoutList(
      'total',
      { at: [112, 68], anchor: [0.5, 1] },
      { type: 'vertical', spacingY: 2 },
      fishingAttrRow('totalAttr', { size: [376, 34], fontSize: 22 }),
    ),
    iconButton('helpBtn', 'ui/common/btn_help', { at: [282, 90], scale: 0.8 }),
  ),
  costList('held'),
  tabBar('tabbar', { tab: [200, 64] }),
  node(
    'levels',
    { size: [WIDTH, 0] },
    column(14),
    node(
      'levelHead',
      { size: [WIDTH, 30] },
      text('levelNow', '当前等级', { at: [4, 0], fontSize: 22, color: MUTED }),
      text('levelNext', '下一等级', { at: [150, 0], fontSize: 22, color: MUTED }),
    ),
    layoutList(
      'levelAttrs',
      { size: [WIDTH, 0] },
      { type: 'vertical', spacingY: 4 },
      riseRow('levelAttr', { size: [WIDTH, 48] }),
    ),
    text('levelState', '', { fontSize: 22, color: MUTED }),
    costButton('btn_up', '强 化', { color: 'green' }),
    node(
      'breakTask',
      { size: [WIDTH, 0] },
      column(12),
      text('taskTitle', '突破任务', { fontSize: 24, color: GOLD }),
      node(
        'taskLine',
        { size: [0, 40] },
        row(8),
        text('taskName', '', { fontSize: 24 }),
        text('taskProgress', '', { fontSize: 24, color: GOLD }),
        node('taskDone', { size: [40, 40] }, picture('ui/common/tick')),
      ),
      text('taskHint', '完成任务后突破', { fontSize: 22, color: MUTED }),
      node(
        'breakPlace',
        { size: [220, 92] },
        costButton('btn_break', '突 破', { color: 'green' }),
        node('redDot', { at: [104, 38] }, picture('ui/common/red_dot')),
      ),
    ),
  ),
  node(
    'rolls',
    { active: false, size: [WIDTH, 0] },
    column(14),
    node(
      'rolledAttrs',
      { size: [WIDTH, 236] },
      row(12),
      rolled('currentBox', '当前洗炼属性', 'currentAttrs', 'currentTip', '洗炼后引魂铃可获得新属性'),
      rolled('newBox', '最新洗炼属性', 'newAttrs', 'newTip', '没有新属性'),
    ),
    checkBox('payMoney', '消耗钻石'),
    node(
      'rollButtons',
      { size: [0, 92] },
      row(24),
      costButton('rerollBtn', '洗 炼', { color: 'yellow' }),
      button('replaceBtn', '替 换', { size: [220, 92], fontSize: 28 }),
    ),
  ),
);
