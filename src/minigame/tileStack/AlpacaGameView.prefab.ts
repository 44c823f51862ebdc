import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { GOLD } from '../../ui/prefabs/colors';
import { sceneFrame } from '../../ui/prefabs/frames';
import { fill } from '../../ui/prefabs/layouts';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { AlpacaBoard } from './AlpacaBoard';
import { AlpacaPropButton } from './AlpacaPropButton';
import { AlpacaTile } from './AlpacaTile';
import { type AlpacaPropType, alpacaProps } from './alpacaProps';
import { BAR, TILE } from './TileHeap';

const STEP = TILE + 15;
/** Of the first place in the bar. */
const START = (-(BAR - 1) / 2) * STEP;

const prop = (name: string, propType: AlpacaPropType, x: number): PrefabNode =>
  node(
    name,
    { at: [x, 0], size: [110, 110] },
    plate('ui/common/cell_empty'),
    comp(AlpacaPropButton, { propType, count: ref(`${name}Count`), spAdd: ref(`${name}Add`) }),
    node(`${name}Icon`, { scale: 0.8 }, picture(`ui/${alpacaProps[propType].icon}`)),
    outlined(`${name}Name`, alpacaProps[propType].name.slice(0, 2), { at: [0, -40], fontSize: 22 }),
    node(
      `${name}Count`,
      { at: [42, 42], size: [36, 36] },
      plate('ui/common/shade'),
      outlined(`${name}Num`, '1', { fontSize: 24, color: GOLD }),
    ),
    node(`${name}Add`, { at: [42, 42], scale: 0.7 }, picture('ui/common/btn_add')),
  );

const tile = node(
  'tile',
  { size: [TILE, TILE], active: false },
  plate('ui/tiles/plate_light'),
  comp(AlpacaTile, { spIcon: ref('tileIcon', GameSprite), spMask: ref('tileMask') }),
  sprite('tileIcon', { size: [62, 62] }),
  node('tileMask', { size: [TILE - 4, TILE - 4], opacity: 0 }, plate('ui/common/black')),
);

export default sceneFrame(
  'AlpacaGameView',
  '',
  'ui/bg/bg_forest_tiles',
  node(
    'rulePlace',
    { size: [680, 56] },
    fill({ top: 112 }),
    plate('ui/common/shade'),
    outlined('rule', '点开牌堆，凑齐三张相同的牌即可消除；槽位满了就输了', {
      size: [650, 40],
      fontSize: 26,
      color: GOLD,
    }),
  ),
  node(
    'bar',
    { at: [0, -250], size: [704, 104] },
    plate('ui/common/panel'),
    ...Array.from({ length: BAR }, (_, i) =>
      node(`slot${i}`, { at: [START + i * STEP, 0], size: [TILE + 8, TILE + 8] }, plate('ui/common/cell_empty')),
    ),
  ),
  node(
    'board',
    comp(AlpacaBoard, {
      tile: ref('tile', AlpacaTile),
      heapPlace: ref('heapPlace'),
      barPlace: ref('barPlace'),
      asidePlace: ref('asidePlace'),
    }),
    node('heapPlace', { at: [0, 190] }),
    node('barPlace', { at: [START, -250] }),
    node('asidePlace', { at: [-TILE, -138] }),
    tile,
  ),
  node(
    'buttons',
    { at: [0, -400], size: [420, 110] },
    prop('getOut', 0, -150),
    prop('shuffle', 1, 0),
    prop('recall', 2, 150),
  ),
);
