/*
 * Builds the node tree of the fishing window from nested constants: the status bar, the bounty
 * list and the bait button are made first and then placed in the exported root. Node names are the
 * contract with the code: FishingView finds its buttons and panels by them, and `ref` ties
 * component fields to them. Renaming a node therefore means changing its users too. Texts that
 * depend on the player start empty, and signs and effects start inactive, until the running window
 * fills or shows them.
 */
import { ResPath } from '../core/res/ResPath';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../engine/prefab';
import { costList } from '../ui/common/cost/costPrefabs';
import { valueBar } from '../ui/prefabs/bars';
import { button, iconButton, sideButton } from '../ui/prefabs/buttons';
import { GOLD, PALE } from '../ui/prefabs/colors';
import { titleBar } from '../ui/prefabs/frames';
import { fill } from '../ui/prefabs/layouts';
import { layoutList } from '../ui/prefabs/lists';
import { picture, plate, sprite } from '../ui/prefabs/pictures';
import { left, outlined, right, text } from '../ui/prefabs/texts';
import { Backdrop } from '../ui/widgets/Backdrop';
import { GameLabel } from '../ui/widgets/GameLabel';
import { GameSprite } from '../ui/widgets/GameSprite';
import { ScaleButton } from '../ui/widgets/ScaleButton';
import { SpinePlayer } from '../ui/widgets/SpinePlayer';
import { FishingTaskItem } from './FishingTaskItem';
import { tackleSlot } from './fishingPrefabs';
import { RewardFlyComponent } from './RewardFlyComponent';
import { testerPanel } from './testers/testerPanelPrefab';

/**
 * Distance of both button columns from the middle. On a page 720 wide the edge is at 360, which
 * leaves 56 from a button's centre to the edge.
 */
const SIDE = 304;
/**
 * Used for the row itself and for the list that repeats it, so both keep the same size.
 */
const TASK = [280, 34] as const;

/**
 * Starts inactive. `props` is spread last, so a caller's own `active` would win.
 */
const effect = (name: string, source: string, props: NodeProps): PrefabNode =>
  node(name, { active: false, ...props }, comp(SpinePlayer, { source }));

/**
 * The experience bar, its text and its glow share the centre (32, -16) and have to be moved
 * together. The time and the words behind it sit under `recovery`, so one node can switch both.
 */
const status = node(
  'status',
  { at: [0, 8], size: [720, 80] },
  node(
    'levelBtn',
    { at: [-180, 0], size: [330, 80] },
    plate('ui/common/shade'),
    comp(ScaleButton),
    node('levelIcon', { at: [-126, 0], scale: 0.8 }, picture('icon/soul_purple')),
    outlined('masterLevel', '', { at: [-80, 18], size: [230, 32], fontSize: 24, color: GOLD, ...left }),
    valueBar('masterExp', { at: [32, -16], size: [224, 28], fill: 'blue', hasText: false }),
    outlined('expText', '', { at: [32, -16], fontSize: 20 }),
    effect('expEffect', ResPath.effectPath('soul_glow_blue'), { at: [32, -16], scale: 0.4 }),
    outlined('breakSign', '可突破', { at: [110, 18], fontSize: 22, color: '#7cffa1', active: false }),
  ),
  node('powerPlate', { at: [180, 0], size: [330, 80] }, plate('ui/common/shade')),
  node('powerIcon', { at: [54, 0], scale: 0.62 }, picture('item/spark_spirit_cyan')),
  outlined('power', '', { at: [98, 18], size: [130, 34], fontSize: 28, ...left }),
  node(
    'recovery',
    outlined('recoveryTime', '', { at: [98, -18], fontSize: 20, ...left }),
    outlined('recoveryText', '后恢复1点', { at: [184, -18], fontSize: 20, ...left }),
  ),
  effect('levelEffect', ResPath.effectPath('fishing_levelup'), { at: [0, -300] }),
);

/**
 * The row that the list below repeats. The keys given to FishingTaskItem are its fields, and each
 * `ref` names a child of this row, so a renamed child needs its `ref` changed as well.
 */
const task = node(
  'task',
  { size: TASK },
  comp(FishingTaskItem, {
    titleLabel: ref('taskTitle', GameLabel),
    progressLabel: ref('taskProgress', GameLabel),
    doneImg: ref('taskDone'),
  }),
  text('taskTitle', '', { at: [-130, 0], size: [180, 30], fontSize: 22, ...left }),
  text('taskProgress', '', { at: [130, 0], size: [70, 30], fontSize: 22, color: GOLD, ...right }),
  node('taskDone', { at: [114, 0], scale: 0.5 }, picture('ui/common/tick')),
);

/**
 * The arrow lies beside `tasksBody`, not in it, so it can stay in place when the body is hidden.
 * Three rows of 34 take 102 of the body's height of 124, before any gaps.
 */
const bounties = node(
  'bounties',
  { at: [-200, -112], size: [300, 140] },
  node(
    'tasksBody',
    { size: [300, 124] },
    plate('ui/common/shade'),
    layoutList('tasks', { size: TASK }, { type: 'vertical' }, task),
  ),
  node(
    'tasksArrow',
    { at: [166, 36], size: [52, 52], angle: 90 },
    comp(ScaleButton),
    node('tasksArrowPicture', { scale: 0.8 }, picture('ui/common/arrow_right')),
  ),
);

/**
 * Child names are made from `name`: `coinFlight` gets `coinFlightItem`, `coinFlightGain` and
 * `coinFlightRate`, which keeps the two flights apart in one tree. The item stays inactive because
 * it is only the pattern that RewardFlyComponent copies. The gain is switched by `active`, but the
 * rate is faded by `opacity`, so the rate has to start active with an opacity of 0.
 */
const flight = (name: string, target: string): PrefabNode =>
  node(
    name,
    { size: [10, 10], touchThrough: true },
    comp(RewardFlyComponent, {
      item: ref(`${name}Item`),
      target: ref(target),
      addLabel: ref(`${name}Gain`, GameLabel),
      lb_mul: ref(`${name}Rate`, GameLabel),
    }),
    node(`${name}Item`, { size: [110, 110], active: false }, comp(GameSprite)),
    outlined(`${name}Gain`, '', { fontSize: 34, color: GOLD, active: false }),
    outlined(`${name}Rate`, '', { fontSize: 40, color: GOLD, opacity: 0 }),
  );

/**
 * Continues the row of tackle slots: they stand at -232, -116, 0 and 116, and one more step of 116
 * gives 232.
 */
const bait = node(
  'baitBtn',
  { at: [232, 0], size: [100, 100] },
  comp(ScaleButton),
  sprite('baitFrame', { size: [100, 100] }),
  sprite('baitIcon', { size: [84, 84] }),
  outlined('baitNum', '', { at: [0, -38], size: [96, 28], fontSize: 20 }),
);

/**
 * FishingView looks up `bagBtn` where the side button here is called `bag`, so these names are
 * stems. `itemPlace` and `coinPlace` have no picture: they are points at the height of the cost
 * list, and the two flights at the end aim at them by name. `water` is the area whose taps cast
 * the line, while `splash` and `autoSign` stay hidden until fishing needs them.
 */
export default node(
  'FishingView',
  { size: [720, 1280] },
  fill(),
  node('background', { size: [720, 1280] }, comp(GameSprite), fill({ centerX: 0, centerY: 0 }), comp(Backdrop)),
  node(
    'figure',
    { at: [0, -120], size: [560, 620] },
    node('splash', { at: [150, -70], size: [200, 70], active: false }, plate('ui/fishing/ripple')),
    node('kailu', { at: [-30, -60], scale: 1.6 }, comp(SpinePlayer, { source: ResPath.spinePath('fisher') })),
    node('water', { size: [500, 560] }, comp(ScaleButton, { Scale: 1 })),
    outlined('hint', '点击中间区域开始忘川引魂', { at: [0, -216], fontSize: 26, color: PALE }),
  ),
  node(
    'autoSign',
    { at: [0, 206], size: [170, 56], active: false },
    plate('ui/common/shade'),
    outlined('autoText', '引魂中..', { fontSize: 26, color: GOLD }),
  ),
  node(
    'sides',
    { size: [720, 560] },
    sideButton('bounty', '悬赏', 'icon/scroll_red', { at: [-SIDE, 60] }),
    sideButton('bag', '精魄背包', 'icon/bag_purple', { at: [-SIDE, -60] }),
    sideButton('jar', '封魂罐', 'icon/sealed_jar_purple', { at: [-SIDE + 92, -60], scale: 0.8 }),
    sideButton('card', '魂师卡', 'icon/vip_gold', { at: [-SIDE, -180] }),
    sideButton('map', '地图', 'icon/map_green', { at: [SIDE, 180] }),
    sideButton('book', '万妖魂簿', 'icon/book_blue', { at: [SIDE, 60] }),
    sideButton('shop', '商店', 'icon/shop_orange', { at: [SIDE, -60] }),
    sideButton('attr', '总属性', 'icon/attack_red', { at: [SIDE, -180] }),
  ),
  node(
    'top',
    { size: [720, 330] },
    fill({ top: 18 }),
    titleBar('忘川引魂', { at: [0, 127] }),
    iconButton('helpBtn', 'ui/common/btn_help', { at: [300, 127] }),
    costList('costs', { at: [0, 72] }),
    node('itemPlace', { at: [-90, 72] }),
    node('coinPlace', { at: [40, 72] }),
    status,
    bounties,
    testerPanel,
  ),
  node(
    'bottom',
    { size: [720, 260] },
    fill({ bottom: 0 }),
    node(
      'gear',
      { at: [0, 52], size: [640, 116] },
      plate('ui/common/shade'),
      ...[0, 1, 2, 3].map(i => tackleSlot(`tackle${i}`, { at: [-232 + i * 116, 0] })),
      bait,
    ),
    button('autoBtn', '托 管', { at: [0, -64], size: [240, 84], fontSize: 32 }),
    outlined('autoLock', '(未解锁)', { at: [0, -112], fontSize: 20 }),
    iconButton('closeBtn', 'ui/common/btn_back', { at: [-300, -64] }),
  ),
  flight('itemFlight', 'itemPlace'),
  flight('coinFlight', 'coinPlace'),
);
