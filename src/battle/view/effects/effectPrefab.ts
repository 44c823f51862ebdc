import { parsePath } from '../../../core/res/assetPath';
import { SkeletonData } from '../../../engine/assets/SkeletonData';
import { asset, comp, type NodeProps, node, type PrefabNode } from '../../../engine/prefab';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { BattleResPath } from '../BattleResPath';

/** An effect that is a skeleton, loaded with it. Timelines may name another animation. */
export function effectPrefab(
  name: string,
  skeleton: string,
  props: NodeProps = {},
  defaultAction = 'animation',
): PrefabNode {
  const { resFolder, resPath } = parsePath(BattleResPath.spine(skeleton));
  const data = asset(SkeletonData, resPath, resFolder);
  return node(name, node('skeleton', props, comp(SpinePlayer, { data, defaultAction, loop: false })));
}
