import { comp, node, type PrefabNode } from '../../../engine/prefab';
import { GOLD } from '../../../ui/prefabs/colors';
import { background, panel } from '../../../ui/prefabs/frames';
import { fill, row } from '../../../ui/prefabs/layouts';
import { plate } from '../../../ui/prefabs/pictures';
import { left, outlined } from '../../../ui/prefabs/texts';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { boxTrack } from '../../task/boxes/boxTrack';

const WIDTH = 720;

/** Of a `MilestoneView`: `caption` stands before the count. */
export const milestonePage = (name: string, landscape: string, caption: string, ...parts: PrefabNode[]): PrefabNode =>
  node(
    name,
    { size: [WIDTH, 1076] },
    fill(),
    background(landscape),
    node(
      'head',
      { size: [WIDTH, 130] },
      fill({ top: 0 }),
      plate('ui/common/shade'),
      node('title', { at: [-330, 22], anchor: [0, 0.5], scale: 0.8 }, comp(GameSprite)),
      outlined('lb_time', '', { at: [-326, -40], fontSize: 24, ...left }),
    ),
    panel(
      'goals',
      { size: [692, 250] },
      fill({ bottom: 170 }),
      node(
        'counted',
        { at: [0, 90], size: [0, 44] },
        row(10),
        outlined('countText', caption, { fontSize: 26 }),
        outlined('curNum', '', { fontSize: 34, color: GOLD }),
      ),
      boxTrack('track', { at: [0, -30], size: [660, 170] }),
    ),
    ...parts,
  );
