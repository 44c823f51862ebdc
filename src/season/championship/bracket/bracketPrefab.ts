import { Graphics } from '../../../engine/components/Graphics';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../../engine/prefab';
import { avatarFrame } from '../../../player/frame/AvatarFrame.prefab';
import { HeadIconComponent } from '../../../player/head/HeadIconComponent';
import { GOLD } from '../../../ui/prefabs/colors';
import { picture, plate, sprite } from '../../../ui/prefabs/pictures';
import { outlined } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { BracketBoard } from './BracketBoard';
import type { Round } from './bracketRounds';
import { HighPVPBracketSlotComp } from './HighPVPBracketSlotComp';

const crown = [
  node('crown', { at: [0, 136], scale: 0.9 }, picture('ui/championship/crown')),
  outlined('crownText', '总冠军', { at: [0, 86], fontSize: 32, color: GOLD }),
];

/** The champion's is larger, with a crown in place of the frame. */
function slot(name: string, props: NodeProps, isChampion: boolean): PrefabNode {
  const [width, nameY] = isChampion ? [124, -80] : [92, -59];
  const size = [width, width] as const;
  return node(
    name,
    props,
    comp(HighPVPBracketSlotComp, {
      head: ref(`${name}Head`, HeadIconComponent),
      emptySeat: ref(`${name}Empty`),
      nameTxt: ref(`${name}Name`, GameLabel),
    }),
    node(`${name}Empty`, { size }, plate('ui/common/cell_empty')),
    node(
      `${name}Head`,
      { size },
      comp(HeadIconComponent, { arrestBlocked: true }),
      comp(ScaleButton),
      sprite('avatar', { size: [width - 10, width - 10] }),
      ...(isChampion ? [] : [avatarFrame('frameCode', { size })]),
    ),
    ...(isChampion ? crown : []),
    node(
      `${name}Plate`,
      { at: [0, nameY], size: [192, 28] },
      plate('ui/common/shade'),
      outlined(`${name}Name`, '', { size: [184, 28], fontSize: 22, overflow: 'ellipsis' }),
    ),
  );
}

/** A `BracketBoard`: its seats have their places, from the middle outwards. */
export const bracketBoard = (name: string, rounds: readonly Round[], { scale = 1, hasChampion = false } = {}) =>
  node(
    name,
    comp(BracketBoard, { ways: ref(`${name}Ways`, Graphics) }),
    node(`${name}Ways`, comp(Graphics)),
    ...rounds.flatMap(({ places }) => places).map((at, i) => slot(`${name}${i}`, { at, scale }, hasChampion && !i)),
  );
