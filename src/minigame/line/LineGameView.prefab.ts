import { ResPath } from '../../core/res/ResPath';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { button } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { sceneFrame } from '../../ui/prefabs/frames';
import { fill } from '../../ui/prefabs/layouts';
import { picture, plate } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';
import { LinePointMarker } from '../../ui/widgets/LinePointMarker';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { LineGameBoard } from './LineGameBoard';

/** A finger this near a dot has reached it. */
const REACH = 60;

/** Stands upright on its lower end. */
const line = (name: string, width: number, color: string, opacity = 255): PrefabNode =>
  node(name, { size: [width, 100], anchor: [0.5, 0], color, opacity, active: false }, plate('ui/common/white'));

const dot = (name: string, props: NodeProps = {}): PrefabNode =>
  node(
    name,
    { size: [2 * REACH, 2 * REACH], active: false, ...props },
    comp(LinePointMarker, {
      unvisited: ref(`${name}Open`),
      visited: ref(`${name}Visited`),
      cursor: ref(`${name}Cursor`),
      current: ref(`${name}Current`),
      completion: ref(`${name}Done`, SpinePlayer),
    }),
    node(
      `${name}Done`,
      { scale: 0.6 },
      comp(SpinePlayer, { source: ResPath.spinePath('gold_light'), defaultAction: 'idle2' }),
    ),
    node(`${name}Open`, { scale: 0.6 }, picture('ui/line/socket_white')),
    node(`${name}Visited`, { scale: 0.8 }, picture('ui/line/btn_round_yellow')),
    node(`${name}Cursor`, { scale: 0.5 }, picture('ui/line/btn_round_yellow')),
    node(
      `${name}Current`,
      picture('ui/line/target_ring'),
      node(`${name}Core`, { scale: 0.9 }, picture('ui/line/btn_round_yellow')),
    ),
  );

export default sceneFrame(
  'LineGameView',
  '',
  'ui/bg/bg_night_sky',
  node('dusk', { size: [680, 976], opacity: 150 }, fill({ top: 184, bottom: 120 }), plate('ui/common/shade')),
  node(
    'rulePlace',
    { size: [680, 56] },
    fill({ top: 112 }),
    plate('ui/common/shade'),
    outlined('rule', '', { size: [640, 40], fontSize: 26, color: GOLD }),
  ),
  node(
    'board',
    { size: [700, 700] },
    comp(LineGameBoard, {
      dot: ref('dot'),
      openLine: ref('openLine'),
      drawnLine: ref('drawnLine'),
      hintLine: ref('hintLine'),
      lines: ref('lines'),
      hints: ref('hints'),
      dots: ref('dots'),
      band: ref('band'),
      fingertip: ref('fingertip', LinePointMarker),
      hand: ref('hand'),
    }),
    node('lines'),
    line('band', 10, GOLD, 150),
    node('hints'),
    node('dots'),
    dot('fingertip'),
    node('hand', { anchor: [0.35, 0.95], active: false }, picture('ui/line/pointing_hand')),
    line('openLine', 12, '#dfe8ff', 120),
    line('drawnLine', 14, GOLD),
    line('hintLine', 8, '#7dffb0'),
    dot('dot'),
  ),
  node(
    'tools',
    { size: [440, 72] },
    fill({ right: 24, bottom: 26 }),
    button('resetBtn', '重 来', { at: [-110, 0], color: 'blue' }),
    button('hintBtn', '提 示', { at: [110, 0] }),
    button('hintCloseBtn', '收起提示', { at: [110, 92], color: 'blue' }),
  ),
);
