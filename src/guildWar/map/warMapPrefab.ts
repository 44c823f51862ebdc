import { type NodeProps, node, type PrefabNode } from '../../engine/prefab';
import { picture } from '../../ui/prefabs/pictures';

/**
 * The field of the war, for a `GuildWarMapAnim`. It covers any screen, and its middle is the origin of all places on the
 * map, such as `LanePoints`: what stands at them belongs into the same parent, above it.
 */
export const warMap = (name: string, props: NodeProps = {}): PrefabNode =>
  node(name, props, node('field', picture('ui/war/war_field')), node('towers'), node('soldiers'));
