import { comp, type NodeProps, node, type PrefabNode, ref } from '../../../engine/prefab';
import { GOLD } from '../../../ui/prefabs/colors';
import { row } from '../../../ui/prefabs/layouts';
import { picture, sprite } from '../../../ui/prefabs/pictures';
import { outlined } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { QualifyingStarItem } from './QualifyingStarItem';
import { QualifyingTierBadge } from './QualifyingTierBadge';

/** More are told by their number. */
const STARS = [1, 2, 3, 4, 5];

interface Badge extends NodeProps {
  /** With the name below the emblem, on a stand. */
  isWhole?: boolean;
  /** In an arc below the emblem, or in a line; by default none. */
  stars?: 'arc' | 'line';
}

/** A `QualifyingTierBadge`, 250 wide: `tierBadge('badge', { at: [0, 100], isWhole: true, stars: 'arc' })`. */
export function tierBadge(name: string, { isWhole = false, stars, ...props }: Badge = {}): PrefabNode {
  const star = (i: number) =>
    node(
      `${name}Star${i}`,
      { size: [44, 44] },
      comp(QualifyingStarItem, { star: ref(`${name}Light${i}`, GameSprite) }),
      sprite(`${name}Light${i}`, { size: [44, 44] }),
    );
  return node(
    name,
    { size: [250, 250], ...props },
    comp(QualifyingTierBadge, {
      emblem: ref(`${name}Emblem`, SpinePlayer),
      isArc: stars === 'arc',
      ...(isWhole && { plate: ref(`${name}Plate`), nameTxt: ref(`${name}Name`, GameLabel) }),
      ...(stars && {
        starRow: ref(`${name}Stars`),
        stars: STARS.map(i => ref(`${name}Star${i}`, QualifyingStarItem)),
        starNum: ref(`${name}StarNum`, GameLabel),
      }),
    }),
    ...(isWhole ? [node(`${name}Plate`, { at: [0, -96] }, picture('ui/common/standing_place'))] : []),
    node(`${name}Emblem`, comp(SpinePlayer)),
    ...(isWhole ? [outlined(`${name}Name`, '', { at: [0, -138], fontSize: 40, color: GOLD })] : []),
    ...(stars
      ? [
          node(
            `${name}Stars`,
            { at: [0, isWhole ? -188 : -134], size: [0, 44] },
            row(4),
            ...STARS.map(star),
            outlined(`${name}StarNum`, '', { fontSize: 32 }),
          ),
        ]
      : []),
  );
}
