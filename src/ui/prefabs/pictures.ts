import { SpriteFrame } from '../../engine/assets/SpriteFrame';
import { Sprite } from '../../engine/components/Sprite';
import { asset, comp, type NodeProps, node, type PrefabComponent, type PrefabNode } from '../../engine/prefab';
import { GameSprite } from '../widgets/GameSprite';

/** A picture that never changes, loaded with the prefab. One that code changes is a `GameSprite`. */
export const picture = (path: string): PrefabComponent => comp(Sprite, { frame: asset(SpriteFrame, path) });

/** The same, stretched to the node's size without its edges. */
export const plate = (path: string): PrefabComponent =>
  comp(Sprite, { frame: asset(SpriteFrame, path), type: 'sliced', sizeMode: 'custom' });

/** A picture that code sets; it takes the node's size. */
export const sprite = (name: string, props: NodeProps): PrefabNode =>
  node(name, props, comp(GameSprite, { sizeMode: 'custom' }));

type Sized = NodeProps & { size: readonly [width: number, height: number] };

/** A landscape in a frame. It is painted for this size, since one that is stretched draws its frame out of shape. */
export const framedScene = (name: string, path: string, props: Sized, ...parts: PrefabNode[]): PrefabNode =>
  node(name, props, picture(`${path}_${props.size.join('x')}`), ...parts);
