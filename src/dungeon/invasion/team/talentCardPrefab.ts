import { comp, type Fields, type NodeProps, node, type PrefabNode, ref } from '../../../engine/prefab';
import { INK } from '../../../ui/prefabs/colors';
import { plate, sprite } from '../../../ui/prefabs/pictures';
import { outlined, text } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { CanyonBuffItem } from './CanyonBuffItem';

export const CARD = [212, 320] as const;

/** A `CanyonBuffItem`. */
export const talentCard = (name: string, props: NodeProps = {}, fields: Fields<CanyonBuffItem> = {}): PrefabNode =>
  node(
    name,
    { size: CARD, ...props },
    comp(CanyonBuffItem, {
      bg: ref(`${name}Bg`, GameSprite),
      glow: ref(`${name}Glow`),
      icon: ref(`${name}Icon`, GameSprite),
      nameLabel: ref(`${name}Name`, GameLabel),
      descLabel: ref(`${name}Desc`, GameLabel),
      ...fields,
    }),
    sprite(`${name}Bg`, { size: CARD }),
    node(`${name}Glow`, { size: [CARD[0] + 16, CARD[1] + 16], active: false }, plate('ui/common/selection')),
    sprite(`${name}Icon`, { at: [0, 78], size: [92, 92] }),
    outlined(`${name}Name`, '', { at: [0, -4], size: [170, 40], fontSize: 30 }),
    text(`${name}Desc`, '', { at: [0, -86], size: [168, 104], fontSize: 23, lineHeight: 30, color: INK }),
  );
