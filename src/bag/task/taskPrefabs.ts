import { comp, type Fields, node, type PrefabNode, ref } from '../../engine/prefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { valueBar } from '../../ui/prefabs/bars';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, INK, MUTED } from '../../ui/prefabs/colors';
import { panel } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { picture, plate } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ProgressBarEx } from '../../ui/widgets/ProgressBarEx';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { TweenHolder } from '../../ui/widgets/TweenHolder';
import { AchieveItem } from './AchieveItem';
import { TaskBoxCell } from './TaskBoxCell';

/** What `TaskPopup` has room for. */
export const PAGE = [624, 900] as const;
export const HEAD = 214;
const ROW = [PAGE[0], 118] as const;

/** An `AchieveItem`; `reward` shows what the task gives. */
export const taskRow = (fields: Fields<AchieveItem>, buttonY: number, ...reward: PrefabNode[]): PrefabNode =>
  node(
    'task',
    { size: ROW },
    plate('ui/common/row_light'),
    comp(AchieveItem, {
      lb_info: ref('lb_info', GameLabel),
      progress: ref('progress', ProgressBarEx),
      claimedMark: ref('claimedMark'),
      go_btn: ref('go_btn', ColorBtn),
      ...fields,
    }),
    ...reward,
    text('lb_info', '', { at: [-184, 22], size: [316, 56], fontSize: 26, color: INK, ...left }),
    valueBar('progress', { at: [-34, -32], size: [300, 26], fill: 'green' }),
    button('go_btn', '', { at: [222, buttonY], size: [140, 62], fontSize: 26 }),
    node('claimedMark', { at: [222, buttonY], size: [108, 72] }, picture('ui/task/received')),
  );

/** The tasks below the head of a page. */
export const taskList = (row: PrefabNode): PrefabNode =>
  scrollList(
    'sl_root',
    { at: [0, PAGE[1] / 2 - HEAD - 10], size: [PAGE[0], PAGE[1] - HEAD - 10], anchor: [0.5, 1] },
    { type: 'vertical', spacingY: 6 },
    row,
    { itemClassName: 'AchieveItem', emptyTip: ref('emptyTip') },
  );

export const emptyTip = () =>
  text('emptyTip', '暂无任务', { at: [0, -HEAD / 2], fontSize: 26, color: MUTED, active: false });

/** Of the bar with the boxes. */
const BAR = { x: -196, y: -22, width: 450 };

const box = (place: number): PrefabNode =>
  node(
    `box${place}`,
    { at: [BAR.x + (BAR.width * place) / 5, BAR.y + 58], size: [80, 80] },
    comp(ScaleButton),
    comp(TaskBoxCell, {
      icon: ref(`icon${place}`, ItemIcon),
      glow: ref(`glow${place}`, TweenHolder),
      mark: ref(`mark${place}`),
      tickImg: ref(`tick${place}`),
      expLb: ref(`exp${place}`, GameLabel),
    }),
    node(`glow${place}`, { size: [150, 150] }, plate('ui/task/flare_orange'), comp(TweenHolder)),
    itemIcon(`icon${place}`, { scale: 0.7 }),
    node(`tick${place}`, { size: [56, 56] }, picture('ui/common/tick')),
    node(`mark${place}`, { at: [34, 34], size: [28, 28] }, picture('ui/common/red_dot')),
    outlined(`exp${place}`, '', { at: [0, -86], fontSize: 22 }),
  );

/** The page of a `PeriodPanel`. */
export const periodPage = (name: string, caption: string): PrefabNode =>
  node(
    name,
    { size: PAGE },
    panel(
      'head',
      { at: [0, (PAGE[1] - HEAD) / 2], size: [PAGE[0], HEAD] },
      text('caption', caption, { at: [-252, 58], size: [100, 30], fontSize: 22, color: MUTED }),
      outlined('pointsLb', '', { at: [-252, 12], size: [100, 60], fontSize: 48, color: GOLD }),
      valueBar('bar', { at: [BAR.x + BAR.width / 2, BAR.y], size: [BAR.width, 24] }),
      ...[1, 2, 3, 4, 5].map(box),
      text('tipLb', '', { at: [0, -84], size: [560, 32], fontSize: 22, color: GOLD }),
    ),
    taskList(
      taskRow(
        { rewardLb: ref('rewardLb', GameLabel) },
        0,
        node('reward', { at: [-248, 0], size: [104, 84] }, plate('ui/common/panel')),
        text('rewardLb', '', { at: [-248, 0], size: [100, 76], fontSize: 24, color: GOLD }),
      ),
    ),
    emptyTip(),
  );
