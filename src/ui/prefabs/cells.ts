import { type NodeProps, node, type PrefabNode } from '../../engine/prefab';
import { plate } from './pictures';
import { outlined } from './texts';

/** An item's picture on the frame of its quality, 1 to 8, with its count as label "count". */
export const iconCell = (name: string, icon: string, quality = 1, count = '', props: NodeProps = {}): PrefabNode =>
  node(
    name,
    { size: [104, 104], ...props },
    plate(`ui/common/quality_${quality}`),
    node('icon', { size: [84, 84] }, plate(icon)),
    outlined('count', count, { at: [44, -36], anchor: [1, 0.5], fontSize: 22 }),
  );
