import { ResPath } from '../../../core/res/ResPath';
import { Color } from '../../../engine/Color';
import { Graphics } from '../../../engine/components/Graphics';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../../engine/prefab';
import { SpineModelComponent } from '../../../ui/common/model/SpineModelComponent';
import { fill } from '../../../ui/prefabs/layouts';
import { plate } from '../../../ui/prefabs/pictures';
import { outlined } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { SpinePlayer, SpineQualityType } from '../../../ui/widgets/SpinePlayer';
import { EllipseHitArea } from './EllipseHitArea';
import { ShootAimLine } from './ShootAimLine';
import { ShootBall } from './ShootBall';
import { blockerStyles, ShootBlocker } from './ShootBlocker';
import { ShootGame } from './ShootGame';
import { ShootKeeper } from './ShootKeeper';
import { ShootKicker } from './ShootKicker';
import { ShootRun } from './ShootRun';

/** Of the goal, in the game. */
const LINE = 280;
const GOAL = [436, 100] as const;
const POST = 10;
const MARKS = ['mark1', 'mark2', 'mark3'];
/** More than the longest line of aim needs. */
const DOTS = 24;
const DOT = 14;

const bar = (name: string, props: NodeProps): PrefabNode => node(name, props, plate('ui/common/white'));

/** Mown in stripes, which grow towards the player. */
const lawn = Array.from({ length: 12 }, (_, i) =>
  bar(`stripe${i}`, {
    at: [0, LINE + 34 - 24 * i - 7 * i * (i - 1)],
    size: [1600, 25 + 14 * i],
    anchor: [0.5, 1],
    color: i % 2 ? '#6ba544' : '#78b44c',
  }),
);

const chalk = { color: '#f4f8e8', opacity: 200 };

const markings = [
  bar('goalLine', { ...chalk, at: [0, LINE], size: [1600, 4] }),
  bar('boxLeft', { ...chalk, at: [-294, LINE - 61], size: [4, 134], angle: -27 }),
  bar('boxRight', { ...chalk, at: [294, LINE - 61], size: [4, 134], angle: 27 }),
  bar('boxFront', { ...chalk, at: [0, LINE - 120], size: [652, 5] }),
];

const threads = [
  ...Array.from({ length: 20 }, (_, i) =>
    bar(`thread${i}`, { at: [(i - 9.5) * 21, GOAL[1] / 2], size: [2, GOAL[1]], opacity: 110 }),
  ),
  ...Array.from({ length: 4 }, (_, i) => bar(`mesh${i}`, { at: [0, (i + 1) * 20], size: [GOAL[0], 2], opacity: 110 })),
];

const gold = node(
  'gold',
  { at: [0, LINE], size: GOAL, anchor: [0.5, 0] },
  node('net', { at: [0, GOAL[1] / 2] }, comp(SpinePlayer, { source: ResPath.effectPath('goal_gold') })),
  ...threads,
  bar('postLeft', { at: [-GOAL[0] / 2, GOAL[1] / 2], size: [POST, GOAL[1] + POST] }),
  bar('postRight', { at: [GOAL[0] / 2, GOAL[1] / 2], size: [POST, GOAL[1] + POST] }),
  bar('crossbar', { at: [0, GOAL[1]], size: [GOAL[0] + POST, POST] }),
);

const figure = (name: string, scale: number, source: string, [x, y] = [0, 0]): PrefabNode =>
  node(
    name,
    { at: [x, y] },
    comp(SpineModelComponent, {
      source,
      spineQuality: SpineQualityType.LOW,
      scale,
    }),
  );

const dots = (name: string, props: NodeProps): PrefabNode =>
  node(
    name,
    { opacity: 0 },
    ...Array.from({ length: DOTS }, (_, i) =>
      node(`${name}${i}`, { ...props, size: [DOT, DOT] }, plate('ui/common/knob')),
    ),
  );

const scene = node(
  'scene',
  { opacity: 0 },
  node('area', comp(Graphics, { fillColor: new Color(255, 255, 255, 50) }), comp(EllipseHitArea)),
  node(
    'line',
    { zIndex: 20 },
    comp(ShootAimLine, { n_line: ref('n_line'), shadow: ref('shadow') }),
    dots('shadow', { color: '#000000', opacity: 90 }),
    dots('n_line', {}),
  ),
  node(
    'blockers',
    node(
      'blocker',
      comp(ShootBlocker, { figure: ref('blockerFigure', SpineModelComponent) }),
      figure('blockerFigure', 1, ''),
    ),
  ),
  // Without them the first defenders would come late.
  node('looks', { opacity: 0 }, ...blockerStyles.map(({ model }, i) => figure(`look${i}`, 1, model))),
  node(
    'keeper',
    comp(ShootKeeper, { figure: ref('keeperFigure', SpineModelComponent) }),
    figure('keeperFigure', 0.44, ResPath.modelPath('1009/1009'), [25, 0]),
  ),
  node(
    'player',
    { size: [130, 150], anchor: [0.5, 0.3] },
    comp(ShootKicker, { figure: ref('playerFigure', SpineModelComponent) }),
    figure('playerFigure', 0.46, ResPath.modelPath('1001/1001'), [0, -24]),
  ),
  node(
    'ball',
    comp(ShootBall, { picture: ref('ballPicture'), light: ref('ballLight', SpinePlayer) }),
    node('ballPicture', { at: [0, 14], size: [36, 36] }, plate('ui/shoot/loose_football')),
    node('ballLight', { at: [0, 14], scale: 0.6 }, comp(SpinePlayer, { source: ResPath.effectPath('burst_gold') })),
  ),
  outlined('lb_tips', '点击拖拽开始射门', { fontSize: 26, zIndex: 900 }),
);

/** The field, seen from behind the kicker. */
export const shootStage = node(
  'board',
  { size: [720, 1280], touchThrough: true },
  fill({ centerX: 0, centerY: 0 }),
  comp(ShootRun, {
    evn: ref('evn', ShootGame),
    status: ref('status'),
    lb_name: ref('lb_name', GameLabel),
    gp_mark: MARKS.map(name => ref(name)),
    verdict: ref('verdict', GameLabel),
    light: ref('verdictLight', SpinePlayer),
  }),
  node(
    'evn',
    { at: [0, -25], size: [720, 1280], touchThrough: true },
    comp(ShootGame, {
      gold: ref('gold'),
      net: ref('net', SpinePlayer),
      scene: ref('scene'),
      windGroup: ref('windGroup'),
      n_wind: ref('n_wind'),
      area: ref('area', EllipseHitArea),
      player: ref('player', ShootKicker),
      line: ref('line', ShootAimLine),
      ball: ref('ball', ShootBall),
      keeper: ref('keeper', ShootKeeper),
      blocker: ref('blocker'),
      lb_tips: ref('lb_tips', GameLabel),
    }),
    ...lawn,
    ...markings,
    gold,
    scene,
  ),
  node(
    'verdictPlace',
    { at: [0, 40] },
    node('verdictLight', comp(SpinePlayer, { source: ResPath.effectPath('burst_gold') })),
    outlined('verdict', '', { fontSize: 64, opacity: 0 }),
  ),
);

/** Of the run: the misses that are left, the level and its wind. */
export const shootStatus = node(
  'status',
  { size: [680, 56], active: false },
  fill({ top: 8 }),
  plate('ui/common/shade'),
  ...MARKS.map((name, i) => node(name, { at: [-304 + i * 46, 0], size: [40, 40] }, plate('ui/shoot/loose_football'))),
  outlined('lb_name', '', { fontSize: 30 }),
  node(
    'windGroup',
    { at: [230, 0], active: false },
    outlined('windCaption', '风向', { fontSize: 26 }),
    node('n_wind', { at: [58, 0], size: [44, 44] }, plate('ui/common/arrow_up')),
  ),
);
