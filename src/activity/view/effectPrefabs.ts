import { parsePath } from '../../core/res/assetPath';
import { ResPath } from '../../core/res/ResPath';
import { SkeletonData } from '../../engine/assets/SkeletonData';
import { asset, comp, node, type PrefabComponent, type PrefabNode, ref } from '../../engine/prefab';
import { sprite } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { EffectLayer } from './EffectLayer';
import { RewardFlights } from './RewardFlights';

type Size = readonly [width: number, height: number];

/** Its skeleton comes with the page: it is over before it could be loaded. */
export function ready(path: string) {
  const { resFolder, resPath } = parsePath(path);
  return comp(SpinePlayer, { data: asset(SkeletonData, resPath, resFolder) });
}

/** An effect that is seen when it plays. */
export const light = (name: string, effect: string, scale: number, place: readonly [number, number] = [0, 0]) =>
  node(name, { at: place, scale, active: false }, ready(ResPath.effectPath(effect)));

/** Effects by number over a field, with `parts` on each. */
export const effectLayer = (name: string, size: Size, scale: number, ...parts: PrefabNode[]): PrefabNode =>
  node(
    name,
    { size, touchThrough: true },
    comp(EffectLayer, { template: ref(`${name}Effect`) }),
    node(`${name}Effect`, { scale, active: false }, comp(SpinePlayer), ...parts),
  );

/** Over a field: prizes fly from it to where they belong, as icons of that width in front of `behind`. */
export const rewardFlights = (size: Size, width: number, ...behind: PrefabComponent[]): PrefabNode =>
  node(
    'flights',
    { size, touchThrough: true },
    comp(RewardFlights, { template: ref('prize') }),
    node(
      'prize',
      { size: [width + 12, width + 12], active: false },
      ...behind,
      sprite('prizeIcon', { size: [width, width] }),
      outlined('prizeNum', '', { at: [0, -width / 2], fontSize: 24 }),
    ),
  );
