import { ResPath } from '../../../core/res/ResPath';
import { InputBlocker } from '../../../engine/components/InputBlocker';
import { Mask } from '../../../engine/components/Mask';
import { comp, node, type PrefabNode, ref } from '../../../engine/prefab';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { boardGrid } from '../../../ui/prefabs/boardGrid';
import { costButton, iconButton, sideButton } from '../../../ui/prefabs/buttons';
import { GOLD } from '../../../ui/prefabs/colors';
import { panel } from '../../../ui/prefabs/frames';
import { fill } from '../../../ui/prefabs/layouts';
import { picture, plate, sprite } from '../../../ui/prefabs/pictures';
import { left, outlined, right } from '../../../ui/prefabs/texts';
import { Bobbing } from '../../../ui/widgets/Bobbing';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { actPage } from '../../view/actPage';
import { EffectLayer } from '../../view/EffectLayer';
import { light, ready, rewardFlights } from '../../view/effectPrefabs';
import { FloorCellItem } from './FloorCellItem';
import { COLUMNS, ROWS } from './floorDraw';
import type { FloorLook } from './floorLooks';

const WIDTH = 680;
const STEP = [112, 102] as const;
const FIELD = [WIDTH, ROWS * STEP[1] + 8] as const;

const floor = (name: string, y: number) =>
  boardGrid(
    name,
    { columns: COLUMNS, rows: ROWS, step: STEP, at: [0, y] },
    node(
      `${name}Cell`,
      { size: [104, 94] },
      comp(ScaleButton),
      comp(FloorCellItem, { picture: ref(`${name}Picture`, GameSprite) }),
      sprite(`${name}Picture`, { size: [92, 92] }),
    ),
  );

/** A prize with its caption below it, in front of the banner. */
const prizePlace = (name: string, caption: string, x: number, ...parts: PrefabNode[]) =>
  node(
    `${name}Place`,
    { at: [x, 0], size: [150, 190] },
    node(`${name}Ground`, { at: [0, 18], size: [116, 116] }, plate('ui/common/cell_empty')),
    ...parts,
    outlined(`${name}Caption`, caption, { at: [0, -64], fontSize: 22, color: GOLD }),
  );

const prizes = node(
  'prizes',
  { size: [WIDTH, 220] },
  fill({ top: 10 }),
  prizePlace(
    'special',
    '特殊奖励',
    96,
    node('specialBtn', { at: [0, 18], size: [100, 100] }, comp(ColorBtn), sprite('specialIcon', { size: [92, 92] })),
  ),
  prizePlace(
    'final',
    '本层终极宝物',
    252,
    node('changeBtn', { at: [0, 18], size: [110, 110] }, comp(ColorBtn), sprite('finalIcon', { size: [100, 100] })),
    iconButton('addBtn', 'ui/common/btn_add', { at: [0, 18] }),
    light('chosenGlow', 'choice_burst_gold', 0.9, [0, 18]),
    light('chosenStar', 'choice_pillar_gold', 0.5, [0, 18]),
  ),
);

const board = node(
  'board',
  { size: FIELD },
  fill({ top: 292, bottom: 162 }),
  node('boardGround', { size: FIELD }, plate('ui/common/panel')),
  node(
    'window',
    { size: FIELD },
    comp(Mask),
    node('floors', { size: FIELD }, floor('floor', 0), floor('nextFloor', FIELD[1])),
  ),
  node(
    'wayUp',
    { size: [130, 110], active: false },
    comp(ColorBtn),
    node(
      'wayUpSign',
      { size: [130, 96] },
      comp(Bobbing),
      plate('ui/common/shade'),
      outlined('wayUpText', '下一层', { at: [0, 18], fontSize: 28, color: GOLD }),
      outlined('wayUpHint', '点击进入', { at: [0, -20], fontSize: 22 }),
    ),
  ),
  node(
    'gateLayer',
    { size: FIELD, active: false },
    comp(InputBlocker),
    node('gate', { scale: 1.2 }, ready(ResPath.spinePath('floor_gate'))),
  ),
  node(
    'bursts',
    { size: FIELD, touchThrough: true },
    comp(EffectLayer, { template: ref('burst') }),
    light('burst', 'cell_burst_gold', 0.7),
  ),
  rewardFlights(FIELD, 84, picture('ui/common/flare_gold')),
);

const controls = node(
  'controls',
  { size: [WIDTH, 150] },
  fill({ bottom: 6 }),
  sideButton('gift', '', 'ui/icon/gift', { at: [-292, 10] }),
  sideButton('shop', '', 'ui/icon/shop', { at: [-192, 10] }),
  costButton('autoBtn', '', { at: [0, 14], size: [240, 96], fontSize: 28 }),
  sideButton('rewards', '奖励', 'ui/icon/treasure', { at: [192, 10] }),
  light('arrival', 'reward_burst_gold', 0.6, [192, 20]),
  sideButton('help', '说明', 'ui/icon/info', { at: [292, 10] }),
);

const specialTip = panel(
  'specialTip',
  { size: [420, 150], active: false, zIndex: 20 },
  outlined('specialTipTitle', '特殊奖励', { at: [-100, 0], fontSize: 32, color: GOLD }),
  sprite('specialTipIcon', { at: [24, 0], size: [96, 96] }),
  outlined('specialTipText', '出现', { at: [116, 0], fontSize: 32, color: GOLD }),
);

/** The page of an activity with floors. */
export function floorPage(name: string, { banner, hint }: FloorLook): PrefabNode {
  return actPage(
    name,
    banner,
    prizes,
    node(
      'facts',
      { size: [WIDTH, 44] },
      fill({ top: 240 }),
      plate('ui/common/shade'),
      outlined('floorNo', '', { at: [-320, 0], fontSize: 28, color: GOLD, ...left }),
      outlined('floorName', '', { at: [-230, 0], fontSize: 26, ...left }),
      outlined('hint', hint, { at: [320, 0], fontSize: 24, ...right }),
    ),
    controls,
    board,
    specialTip,
    node(
      'stopLayer',
      { size: [720, 1076], active: false, zIndex: 30 },
      fill(),
      comp(InputBlocker),
      node(
        'stopText',
        { size: [WIDTH, 56] },
        fill({ top: 234 }),
        plate('ui/common/panel'),
        outlined('stopHint', '点击任意位置暂停一键探索...', { fontSize: 26 }),
      ),
    ),
  );
}
