import { comp, type Fields, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { layoutList } from '../../ui/prefabs/lists';
import { picture, plate } from '../../ui/prefabs/pictures';
import { left, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { SpiritSpineComponent } from '../SpiritSpineComponent';
import { GearLevelRowItem } from './GearLevelRowItem';
import { SoulJarComponent } from './SoulJarComponent';

/** Width and height of a spirit in its natural size. It stands on its node. */
const SPIRIT = 200;

/** Water behind glass, with a `SoulJarComponent` on "…Water". `scale` is that of the spirits. */
export function soulJar(
  name: string,
  { size = [240, 100], scale = 0.36, ...props }: NodeProps & { scale?: number },
  fields: Fields<SoulJarComponent> = {},
): PrefabNode {
  const [width, height] = size;
  const spirit = SPIRIT * scale;
  return node(
    name,
    { ...props, size },
    node(`${name}Ground`, { size }, plate('ui/fishing/glass_jar')),
    node(
      `${name}Water`,
      { at: [(spirit - width) / 2, 8 - height / 2], size: [width - spirit, height - spirit - 16], anchor: [0, 0] },
      comp(SoulJarComponent, { figure: ref(`${name}Spirit`), ...fields }),
      node(
        `${name}Spirit`,
        { active: false, size: [SPIRIT, SPIRIT], scale },
        comp(SpinePlayer),
        comp(SpiritSpineComponent),
      ),
    ),
  );
}

/** The comparison of two levels, with a `GearLevelRow` for each line. */
export function levelList(name: string, { size = [400, 40], ...props }: NodeProps): PrefabNode {
  const [width, height] = size;
  /** A label from there on, in parts of the width. */
  const from = (start: number, share: number) =>
    ({ at: [width * (start - 0.5), 0], size: [width * share, height], fontSize: 22, ...left }) as const;
  const line = node(
    'level',
    { size },
    comp(GearLevelRowItem, {
      stripe: ref('levelStripe'),
      arrow: ref('levelArrow'),
      nameLabel: ref('levelName', GameLabel),
      nowLabel: ref('levelNow', GameLabel),
      nextLabel: ref('levelNext', GameLabel),
    }),
    node('levelStripe', { size }, plate('ui/common/shade')),
    text('levelName', '', from(0.025, 0.31)),
    text('levelNow', '', from(0.35, 0.29)),
    node('levelArrow', { at: [width * 0.165, 0], scale: 0.5 }, picture('ui/common/arrow_right')),
    text('levelNext', '', { ...from(0.695, 0.29), color: '#ffe88b' }),
  );
  return layoutList(name, { ...props, anchor: [0.5, 1] }, { type: 'vertical' }, line);
}
