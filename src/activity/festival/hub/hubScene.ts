import { comp, node, type PrefabNode, ref } from '../../../engine/prefab';
import { GOLD } from '../../../ui/prefabs/colors';
import { sceneFrame } from '../../../ui/prefabs/frames';
import { plate, sprite } from '../../../ui/prefabs/pictures';
import { spine } from '../../../ui/prefabs/spine';
import { outlined } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { HubPlace } from './HubPlace';

/** By default the place is called like its activity. */
type Place = readonly [act: number, x: number, y: number, title?: string, isPassing?: boolean];

/** Rows of places: above the tree, and below it. */
export const [TOP, MIDDLE, BOTTOM] = [400, -236, -410] as const;

/** Where prizes hang, from the middle of what they hang on. */
const hanging = [
  [-78, 91],
  [44, 123],
  [-195, 24],
  [8, 14],
  [115, 17],
  [211, -22],
  [-245, -96],
  [-144, -70],
  [69, -74],
  [170, -107],
] as const;
export const PRIZES = hanging.length;

const place = ([act, x, y, title = '', isPassing = false]: Place): PrefabNode => {
  const name = `act${act}`;
  return node(
    name,
    { at: [x, y], size: [130, 136] },
    comp(ScaleButton),
    comp(HubPlace, {
      act,
      title,
      isPassing,
      icon: ref(`${name}Icon`, GameSprite),
      caption: ref(`${name}Caption`, GameLabel),
    }),
    sprite(`${name}Icon`, { at: [0, 12], size: [100, 100] }),
    node(`${name}Ground`, { at: [0, -50], size: [136, 34] }, plate('ui/common/shade')),
    outlined(`${name}Caption`, '', { at: [0, -50], size: [132, 30], fontSize: 22 }),
  );
};

export const hubScene = (
  name: string,
  title: string,
  landscape: string,
  /** What a tap on the prizes does. */
  caption: string,
  places: readonly Place[],
  ...parts: PrefabNode[]
): PrefabNode =>
  sceneFrame(
    name,
    title,
    landscape,
    node(
      'prizes',
      { at: [0, 70], size: [560, 400] },
      comp(ScaleButton),
      spine('tree', 'wish_tree', { at: [0, -216], scale: 0.68 }, 'idle'),
      ...hanging.map(([x, y], i) =>
        node(
          `slot${i + 1}`,
          { at: [x, y + 50], size: [76, 76] },
          plate('ui/common/flare_gold'),
          sprite(`prize${i + 1}`, { size: [64, 64] }),
        ),
      ),
      sprite('tool', { at: [0, -170], size: [92, 92] }),
      outlined('collect', caption, { at: [0, -226], fontSize: 26, color: GOLD }),
    ),
    node('places', { size: [720, 1280], touchThrough: true }, ...places.map(place)),
    ...parts,
  );
