import { ref } from '../../engine/prefab';
import { headIcon } from '../../player/head/HeadIcon.prefab';
import { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { INK } from '../../ui/prefabs/colors';
import { left, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';

/** Of a row about a player. */
export const ROW = [632, 112] as const;
const FAINT = '#7a5c40';

/** For the component on the row, a `GuildPersonItem`. */
export const personFields = {
  headIcon: ref('head', HeadIconComponent),
  nameLb: ref('nameLb', GameLabel),
  powerLb: ref('powerLb', GameLabel),
  onlineLb: ref('onlineLb', GameLabel),
};

/** The left half of the row. On its right there is room for badges and buttons. */
export const personParts = () => [
  headIcon('head', { at: [-256, 0], scale: 0.82 }),
  text('nameLb', '', { at: [-196, 24], size: [230, 34], fontSize: 26, color: INK, ...left }),
  text('powerCaption', '战力', { at: [-196, -22], fontSize: 20, color: FAINT, ...left }),
  text('powerLb', '', { at: [-148, -22], size: [110, 28], fontSize: 22, color: INK, ...left }),
  text('onlineLb', '', { at: [-30, -22], size: [100, 28], fontSize: 20, ...left }),
];
