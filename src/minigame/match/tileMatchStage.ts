import { ResPath } from '../../core/res/ResPath';
import { InputBlocker } from '../../engine/components/InputBlocker';
import { Mask } from '../../engine/components/Mask';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { GOLD } from '../../ui/prefabs/colors';
import { fill } from '../../ui/prefabs/layouts';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { left, outlined, right } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { floatNumber } from '../score/scorePrefabs';
import { TileMatchBoard } from './TileMatchBoard';
import { TileMatchCellItem } from './TileMatchCellItem';
import { TileMatchFoe } from './TileMatchFoe';
import { CELL, placeOf, SIDE } from './TileMatchModule';
import { TARGET, TileMatchPiece } from './TileMatchPiece';

const WIDTH = SIDE * CELL;
const FRAME = WIDTH + 36;
const PIECE = 100;
const SQUARE = '#7a5236';

const cells = Array.from({ length: SIDE * SIDE }, (_, i) => ({ column: i % SIDE, row: Math.floor(i / SIDE) }));

const cell = ({ column, row }: { column: number; row: number }): PrefabNode => {
  const { x, y } = placeOf(column, row);
  const look = { at: [x, y], size: [CELL, CELL], opacity: (column + row) % 2 ? 1 : 168, color: SQUARE } as const;
  return node(`cell${column}${row}`, look, plate('ui/common/white'), comp(TileMatchCellItem, { column, row }));
};

const piece = node(
  'piece',
  { size: [PIECE, PIECE], active: false },
  comp(TileMatchPiece, { icon: ref('Icon', GameSprite), light: ref('Light'), sky: ref('sky') }),
  node('Light', { size: [170, 170], active: false }, picture('ui/common/flare_gold')),
  sprite('Icon', { size: [PIECE, PIECE] }),
);

const spine = (name: string, props: NodeProps, source = ''): PrefabNode =>
  node(name, props, comp(SpinePlayer, { source }));

const foe = node(
  'foe',
  { at: [TARGET.x, TARGET.y] },
  comp(TileMatchFoe, {
    model: ref('model', SpinePlayer),
    glow: ref('glow', SpinePlayer),
    smallHit: ref('smallHit', SpinePlayer),
    bigHit: ref('bigHit', SpinePlayer),
    tip: ref('tip'),
  }),
  spine('glow', { at: [0, -80], scale: 2.8 }),
  spine('model', { at: [0, -180], scale: 1.05 }),
  spine('smallHit', { active: false }, ResPath.effectPath('burst_white')),
  spine('bigHit', { scale: 1.6, active: false }, ResPath.effectPath('burst_gold')),
  floatNumber('tip'),
);

/** The board "board", which stands on the lower edge, and the foe above it. Needs a `playLine` and a `scoreLine`. */
export const tileMatchStage = (bottom: number): PrefabNode =>
  node(
    'board',
    { size: [720, 1000], anchor: [0.5, 0] },
    fill({ bottom }),
    comp(TileMatchBoard, {
      piece: ref('piece'),
      cells: cells.map(({ column, row }) => ref(`cell${column}${row}`, TileMatchCellItem)),
      cover: ref('cover'),
      foe: ref('foe', TileMatchFoe),
      playLine: ref('playLine'),
      newTime: ref('newTime', GameLabel),
      count: ref('count', GameLabel),
      caption: ref('caption', GameLabel),
      number: ref('number', GameLabel),
    }),
    foe,
    node('frame', { at: [0, WIDTH / 2], size: [FRAME, FRAME] }, plate('ui/common/panel')),
    ...cells.map(cell),
    // New pieces come from behind the frame.
    node('pieces', { size: [FRAME, WIDTH], anchor: [0.5, 0] }, comp(Mask), piece),
    node(
      'cover',
      { at: [0, WIDTH / 2], size: [FRAME, FRAME], opacity: 130 },
      plate('ui/common/black'),
      comp(InputBlocker),
    ),
    node('sky'),
  );

/** How much time is left, and how much to do. */
export const playLine = (props: NodeProps, toDo = ''): PrefabNode =>
  node(
    'playLine',
    { size: [640, 56], ...props },
    plate('ui/common/shade'),
    outlined('timeCaption', '剩余时间', { at: [-296, 0], fontSize: 24, ...left }),
    outlined('newTime', '', { at: [-188, 0], fontSize: 28, ...left }),
    outlined('toDo', toDo, { at: [160, 0], fontSize: 24, ...right }),
    outlined('count', '', { at: [296, 0], fontSize: 28, color: GOLD, ...right }),
  );
