import { comp, type NodeProps, node, type PrefabNode, ref } from '../../../engine/prefab';
import { headIcon } from '../../../player/head/HeadIcon.prefab';
import { HeadIconComponent } from '../../../player/head/HeadIconComponent';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { left, outlined, right, text } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { HighPvpMatchCard } from './HighPvpMatchCard';
import { heroSlots } from './heroSlotPrefab';

export const CARD = [680, 336] as const;

const sides = [-1, 1];
/** Two teams of each player. */
const covers = [1, 2, 3, 4];

const side = (name: string, at: number): PrefabNode => {
  const towardsMiddle = at < 0 ? left : right;
  return node(
    `${name}Side${at}`,
    headIcon(`${name}Head${at}`, { at: [286 * at, 78], scale: 0.8 }, { arrestBlocked: true }),
    node(`${name}NameBg${at}`, { at: [122 * at, 74], size: [232, 32] }, plate('ui/common/shade')),
    text(`${name}Server${at}`, '', { at: [234 * at, 106], fontSize: 20, color: MUTED, ...towardsMiddle }),
    text(`${name}Name${at}`, '', { at: [232 * at, 74], size: [224, 30], fontSize: 22, ...towardsMiddle }),
    text(`${name}Power${at}`, '', { at: [232 * at, 42], size: [224, 28], fontSize: 20, color: GOLD, ...towardsMiddle }),
  );
};

/** A `HighPvpMatchCard`: `matchCard('current', { at: [0, 200] })`. */
export const matchCard = (name: string, props: NodeProps = {}): PrefabNode =>
  node(
    name,
    { size: CARD, ...props },
    plate('ui/common/row'),
    comp(HighPvpMatchCard, {
      sides: sides.map(at => ref(`${name}Side${at}`)),
      heads: sides.map(at => ref(`${name}Head${at}`, HeadIconComponent)),
      servers: sides.map(at => ref(`${name}Server${at}`, GameLabel)),
      names: sides.map(at => ref(`${name}Name${at}`, GameLabel)),
      powers: sides.map(at => ref(`${name}Power${at}`, GameLabel)),
      heroes: ref(`${name}Heroes`, LayoutListView),
      hideNodes: covers.map(i => ref(`${name}Hidden${i}`)),
      winNode: ref(`${name}Win`),
      stageDescLb: ref(`${name}Stage`, GameLabel),
      timeBox: ref(`${name}TimeBox`),
      timeDescLb: ref(`${name}TimeDesc`, GameLabel),
      timeLb: ref(`${name}Time`, GameLabel),
      rePlayBtn: ref(`${name}Replay`, ColorBtn),
    }),
    outlined(`${name}Stage`, '', { at: [0, 144], fontSize: 26, color: GOLD }),
    ...sides.map(at => side(name, at)),
    node(`${name}Win`, { at: [0, 108], scale: 0.72 }, picture('battle/ui/fight_sign_won')),
    node(
      `${name}Teams`,
      { at: [-10, -42] },
      heroSlots(`${name}Heroes`, {}),
      ...covers.map(i => node(`${name}Hidden${i}`, { scale: 0.8 }, picture('ui/common/lock'))),
    ),
    node(
      `${name}TimeBox`,
      { at: [0, -38], size: [132, 70] },
      plate('ui/common/shade'),
      text(`${name}TimeDesc`, '', { at: [0, 15], size: [126, 28], fontSize: 20, color: MUTED }),
      text(`${name}Time`, '', { at: [0, -14], fontSize: 26 }),
    ),
    button(`${name}Replay`, '回放', { at: [0, -114], size: [136, 60], fontSize: 26, color: 'blue' }),
  );
