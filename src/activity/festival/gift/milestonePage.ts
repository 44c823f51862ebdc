import { node, type PrefabNode } from '../../../engine/prefab';
import { GOLD } from '../../../ui/prefabs/colors';
import { background, panel } from '../../../ui/prefabs/frames';
import { fill, row } from '../../../ui/prefabs/layouts';
import { outlined } from '../../../ui/prefabs/texts';
import { boxTrack } from '../../task/boxes/boxTrack';
import { scenePage } from '../../view/actPage';

/** Of a `MilestoneView`: `caption` stands before the count. */
export const milestonePage = (name: string, landscape: string, caption: string, ...parts: PrefabNode[]): PrefabNode =>
  scenePage(
    name,
    background(landscape),
    [],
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
