/*
 * Builds the node tree of the tomb defence screen: the board with its walkways, the counters above
 * it, the hero cards below, and the hint and pause layers. Components find their nodes by name
 * through ref, and the view class looks names up as well, so a node can be renamed only together
 * with the places that ask for it. Bases, slots and cards are generated from slotPoints and
 * heroList, so their numbers follow those tables. Labels start empty and figures carry no model
 * here; both are filled while the level runs.
 */
import { SpriteFrame } from '../../engine/assets/SpriteFrame';
import { InputBlocker } from '../../engine/components/InputBlocker';
import { ProgressBar } from '../../engine/components/ProgressBar';
import { Sprite } from '../../engine/components/Sprite';
import { asset, comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { progressBar } from '../../ui/prefabs/bars';
import { button } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { background, panel, titleBar } from '../../ui/prefabs/frames';
import { behindNotch, fill } from '../../ui/prefabs/layouts';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { left, outlined } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { TrapCardItem } from './TrapCardItem';
import { TrapDefenseGame } from './TrapDefenseGame';
import { TrapDefenseMonster } from './TrapDefenseMonster';
import { TrapDefenseTrap } from './TrapDefenseTrap';
import { TrapHeroBarComponent } from './TrapHeroBarComponent';
import { TrapWaves } from './TrapWaves';
import { heroList, slotPoints } from './trapBoard';

/**
 * Shared by the root, the hint and the pause mask, so that all three start from the same area.
 * Positions count from the middle: x runs from -360 to 360.
 */
const screen: NodeProps = { size: [720, 1280] };
/**
 * The node holds nothing but the player; the model path reaches it later through showFigure.
 */
const figure = (name: string, props: NodeProps = {}): PrefabNode => node(name, props, comp(SpinePlayer));

// ---------------------------------------------------------------- the tomb

const SLAB = 0.6;

/** So many stone slabs from the screen's edge on, below the feet of whoever walks at this height. */
const floor = (from: 'left' | 'right', slabs: number, y: number): PrefabNode =>
  node(
    'floor',
    {
      at: [from === 'left' ? -372 : 372, y + 8],
      anchor: [from === 'left' ? 0 : 1, 0.5],
      size: [slabs * 124, 106],
      scale: SLAB,
    },
    comp(Sprite, { frame: asset(SpriteFrame, 'ui/mine/tomb_slab'), type: 'tiled', sizeMode: 'custom' }),
  );

/**
 * Takes the height at which monsters walk and sets the picture 84 above it, so gate(291) lies at y
 * 375. Both gates share x 290, at the right ends of the two upper floors that they join.
 */
const gate = (y: number): PrefabNode => node('gate', { at: [290, y + 84], scale: 0.38 }, picture('ui/mine/tomb_gate'));

/**
 * The direction is also the end of the image name, so a new direction needs an image to match.
 */
const arrow = (way: 'left' | 'right', x: number, y: number): PrefabNode =>
  node('arrow', { at: [x, y], opacity: 150 }, picture(`ui/common/arrow_${way}`));

/**
 * Floor lengths leave the openings through which monsters drop. Ten slabs measure 10 * 124 * 0.6 =
 * 744 and span the whole width; the eight from the right end at x -223, open on the left; the nine
 * from the left end at x 298, open on the right. Monsters walk by pathPoints and not by these
 * pictures, so a floor that is moved here needs its path points moved too.
 */
const tomb = node(
  'tomb',
  gate(291),
  gate(79),
  floor('left', 10, 291),
  floor('right', 8, 79),
  floor('left', 9, -130),
  floor('left', 10, -354),
  arrow('right', -230, 291),
  arrow('left', 90, 79),
  arrow('right', -40, -130),
  arrow('left', 90, -354),
  node('treasure', { at: [-300, -318] }, picture('ui/trap/treasure_chest_orange')),
);

// ---------------------------------------------------------------- who comes and goes

const monster = node(
  'monster',
  { active: false },
  comp(TrapDefenseMonster, {
    spine: ref('monsterFigure', SpinePlayer),
    box: ref('monsterBox'),
    hpBar: ref('monsterHp', ProgressBar),
  }),
  figure('monsterFigure'),
  node('monsterBox', { at: [0, 74], scale: 0.4, active: false }, picture('ui/trap/treasure_chest_orange')),
  progressBar('monsterHp', { at: [0, 100], size: [72, 14], fill: 'red', progress: 1 }),
);

/**
 * The figure is a child of its own because attack turns only the figure toward a target, while the
 * trap node keeps its place.
 */
const trap = node(
  'trap',
  { active: false },
  comp(TrapDefenseTrap, { spine: ref('trapFigure', SpinePlayer) }),
  figure('trapFigure'),
);

/** It lies below its place, at the feet of whoever has dropped it. */
const box = node(
  'box',
  { active: false },
  node('dropped', { at: [0, 56], scale: 0.45 }, picture('ui/trap/treasure_chest_orange')),
);

/**
 * Names count from 1, as in base1 and slot1, and the refs in slotBases add the same 1. Cards count
 * from 0 instead.
 */
const each = (name: string, make: (name: string) => PrefabNode) => slotPoints.map((_, i) => make(`${name}${i + 1}`));

/**
 * Sets a label on the middle line of the facts plate; TrapWaves holds the refs to both of them.
 */
const fact = (name: string, x: number): PrefabNode => outlined(name, '', { at: [x, 0], fontSize: 26 });

/**
 * Both components sit on this one node, which is why waves refers back to 'game'. The three labels
 * of TrapWaves stand outside this branch, so their refs can be resolved only within the whole
 * screen. The children go from the ground up: bases and slots first, then heroes, boxes and
 * monsters, and the damage numbers last.
 */
const board = node(
  'game',
  comp(TrapDefenseGame, {
    slotBases: slotPoints.map((_, i) => ref(`base${i + 1}`)),
    slotsNode: ref('slots'),
    monsterPrefab: ref('monster'),
    trapPrefab: ref('trap'),
    boxItem: ref('box'),
    previewSpine: ref('preview', SpinePlayer),
    waves: ref('game', TrapWaves),
  }),
  comp(TrapWaves, {
    countdownLb: ref('countdownLb', GameLabel),
    waveLb: ref('waveLb', GameLabel),
    monsterLb: ref('monsterLb', GameLabel),
  }),
  tomb,
  ...each('base', name => node(name, node('place', { at: [0, 62], scale: 0.6 }, picture('ui/trap/standing_place')))),
  node('slots', ...each('slot', name => node(name, { size: [120, 120] }, plate('ui/trap/target_ring_white')))),
  node('traps', trap),
  figure('preview', { opacity: 160 }),
  node('boxes', box),
  node('monsters', monster),
  node('floats', outlined('floatLb', '', { fontSize: 30, color: '#ffe14d', active: false })),
);

/** Its words go with the number. */
const countdown = outlined('countdownLb', '', { at: [-240, 440], fontSize: 56, color: GOLD });
// Its place is relative to the number: -44 below y 440 comes to 396 on the screen. As a child it
// is also shown and hidden with the number.
countdown.children.push(outlined('countdownText', '秒后来袭', { at: [0, -44], fontSize: 24 }));

// ---------------------------------------------------------------- the cards

const card = (i: number): PrefabNode =>
  node(
    `card${i}`,
    { at: [i * 160 - 240, 0], size: [140, 160] },
    plate('ui/common/row'),
    comp(TrapCardItem, {
      cost: ref(`cost${i}`, GameLabel),
      icon: ref(`icon${i}`, GameSprite),
      highlight: ref(`highlight${i}`),
    }),
    sprite(`icon${i}`, { at: [0, 18], size: [104, 104] }),
    node(`bolt${i}`, { at: [-24, -56], scale: 0.3 }, picture('ui/trap/lightning')),
    outlined(`cost${i}`, '', { at: [12, -56], fontSize: 28, color: GOLD }),
    node(`highlight${i}`, { size: [152, 172] }, plate('ui/common/select_frame')),
  );

/**
 * Card names count from 0, so the same index serves for heroList, the cards array and
 * selectedHero. Cards stand 160 apart from x -240, which centres four of them: -240, -80, 80, 240.
 * A fifth would lie at 400, beyond the panel's edge at 350. Touches are taken by the panel 'cards'
 * and not by the single cards.
 */
const heroBar = node(
  'heroBar',
  { at: [0, -540], size: [700, 184] },
  fill({ bottom: 12 }),
  comp(TrapHeroBarComponent, {
    cards: heroList.map((_, i) => ref(`card${i}`, TrapCardItem)),
    dragSpine: ref('drag', SpinePlayer),
    touchArea: ref('cards'),
    game: ref('game', TrapDefenseGame),
  }),
  panel('cards', { size: [700, 184] }, ...heroList.map((_, i) => card(i))),
  figure('drag'),
);

/**
 * Order matters among the last children: the pause button follows the mask and its InputBlocker,
 * so that it can still be tapped to resume. The hint lets touches through, so the first touch can
 * already take hold of a card. tipsLb has to stay a direct child of its panel, because the panel
 * is switched on and off as the label's parent.
 */
export default node(
  'TrapDefenseLevelView',
  screen,
  fill(),
  background('ui/bg/bg_tomb'),
  board,
  node(
    'top',
    { at: [0, 560], size: [720, 160] },
    fill({ top: 12 }),
    titleBar('', { at: [0, 40] }),
    node(
      'facts',
      { at: [0, -36], size: [520, 48] },
      plate('ui/common/shade'),
      fact('waveLb', -130),
      fact('monsterLb', 120),
    ),
  ),
  countdown,
  button('startBtn', '开 始', { at: [0, 430], size: [240, 80], fontSize: 34 }),
  node(
    'energy',
    { at: [-250, -428], size: [150, 48] },
    fill({ bottom: 200 }),
    plate('ui/common/shade'),
    node('bolt', { at: [-46, 0], scale: 0.4 }, picture('ui/trap/lightning')),
    outlined('energyLb', '', { at: [-18, 0], ...left, fontSize: 32, color: GOLD }),
  ),
  heroBar,
  node(
    'tips',
    { at: [0, 200], size: [680, 60], active: false },
    plate('ui/common/shade'),
    outlined('tipsLb', '', { size: [640, 40], fontSize: 28 }),
  ),
  node(
    'hint',
    { ...screen, touchThrough: true },
    fill(),
    node('finger', { scale: 0.7 }, picture('ui/trap/pointing_hand')),
  ),
  node(
    'pauseMask',
    { ...screen, active: false },
    behindNotch,
    plate('ui/common/mask'),
    comp(InputBlocker),
    outlined('pauseText', '已暂停', { fontSize: 48 }),
  ),
  node(
    'pause',
    { at: [300, 600], size: [80, 80] },
    fill({ top: 18, right: 20 }),
    sprite('pauseIcon', { size: [72, 72] }),
  ),
);
