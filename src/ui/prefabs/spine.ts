import { ResPath } from '../../core/res/ResPath';
import { comp, type NodeProps, node, type PrefabNode } from '../../engine/prefab';
import { SpinePlayer } from '../widgets/SpinePlayer';

/** A `SpinePlayer` with a skeleton of the windows: `spine('light', 'gold_light', { scale: 2.6 }, 'idle2')`. */
export const spine = (name: string, source: string, props: NodeProps = {}, defaultAction = ''): PrefabNode =>
  node(name, props, comp(SpinePlayer, { source: source && ResPath.spinePath(source), defaultAction }));
