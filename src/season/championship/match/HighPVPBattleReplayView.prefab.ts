import { comp, node, type PrefabNode, ref } from '../../../engine/prefab';
import { headIcon } from '../../../player/head/HeadIcon.prefab';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD } from '../../../ui/prefabs/colors';
import { popupFrame } from '../../../ui/prefabs/frames';
import { scrollList } from '../../../ui/prefabs/lists';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { left, outlined, right, text } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { HighPVPTeamBattleItemComp } from './HighPVPTeamBattleItemComp';
import { heroSlots } from './heroSlotPrefab';

const ROW = [624, 216] as const;

const player = (name: string, at: number): PrefabNode[] => [
  headIcon(`${name}Head`, { at: [256 * at, 356] }, { arrestBlocked: true }),
  text(`${name}Name`, '', { at: [188 * at, 376], size: [140, 34], fontSize: 24, ...(at < 0 ? left : right) }),
  text(`${name}Power`, '', { at: [188 * at, 338], fontSize: 24, color: GOLD, ...(at < 0 ? left : right) }),
];

const teamBattle = node(
  'battle',
  { size: ROW },
  plate('ui/common/row'),
  comp(HighPVPTeamBattleItemComp, {
    teamString: ref('teamString', GameLabel),
    leftNameAndRank: ref('leftNameAndRank', GameLabel),
    rightNameAndRank: ref('rightNameAndRank', GameLabel),
    heroContent: ref('heroContent', LayoutListView),
    winTagNode: ref('winTagNode'),
    loseTagNode: ref('loseTagNode'),
    replayBtn: ref('replayBtn', ColorBtn),
  }),
  outlined('teamString', '', { at: [0, 76], fontSize: 28, color: GOLD }),
  text('leftNameAndRank', '', { at: [-292, 76], fontSize: 22, ...left }),
  text('rightNameAndRank', '', { at: [292, 76], fontSize: 22, ...right }),
  node('winTagNode', { at: [-71, 76], scale: 0.7 }, picture('battle/ui/fight_sign_won')),
  node('loseTagNode', { at: [71, 76], scale: 0.7 }, picture('battle/ui/fight_sign_lost')),
  heroSlots('heroContent', { at: [-9, 2], scale: 0.93 }),
  button('replayBtn', '回放', { at: [0, -26], size: [136, 60], fontSize: 26, color: 'blue' }),
);

export default popupFrame(
  'HighPVPBattleReplayView',
  '各队对战',
  [680, 900],
  ...player('left', -1),
  ...player('right', 1),
  node('versus', { at: [0, 356], scale: 0.7 }, picture('ui/common/vs')),
  scrollList('list', { at: [0, -66], size: [ROW[0], 3 * ROW[1] + 16] }, { type: 'vertical', spacingY: 8 }, teamBattle, {
    itemClassName: 'HighPVPTeamBattleItemComp',
  }),
);
