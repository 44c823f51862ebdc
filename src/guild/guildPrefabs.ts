import { comp, type NodeProps, node, type PrefabNode, ref } from '../engine/prefab';
import { sprite } from '../ui/prefabs/pictures';
import { GameSprite } from '../ui/widgets/GameSprite';
import { GuildBanner } from './GuildBanner';

/** Width and height, unless it is scaled. */
const SIZE = 120;

/** A `GuildBanner`. */
export const guildBanner = (name: string, props: NodeProps = {}): PrefabNode =>
  node(
    name,
    { size: [SIZE, SIZE], ...props },
    comp(GuildBanner, { cloth: ref(`${name}Cloth`, GameSprite), emblem: ref(`${name}Emblem`, GameSprite) }),
    sprite(`${name}Cloth`, { size: [SIZE, SIZE] }),
    sprite(`${name}Emblem`, { at: [0, 4], size: [SIZE / 2, SIZE / 2] }),
  );
