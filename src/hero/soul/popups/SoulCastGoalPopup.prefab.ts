/*
 * Lays out the list of goals: a count on top and below it rows made from one template. Name,
 * description, points, progress and button text are left empty here because SoulCastGoalItem fills
 * them for its goal.
 */
import { comp, node, ref } from '../../../engine/prefab';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { FAINT } from '../../../ui/common/dialog/dialogFrame';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD, INK } from '../../../ui/prefabs/colors';
import { columnPopup } from '../../../ui/prefabs/frames';
import { layoutList } from '../../../ui/prefabs/lists';
import { plate } from '../../../ui/prefabs/pictures';
import { left, text } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { SoulCastGoalItem } from './SoulCastGoalItem';

/**
 * Width and height of a row. The list takes its width from here too, so both change together.
 */
const ROW = [624, 148] as const;
/**
 * The row reaches from -312 to 312, so the texts begin 24 inside its left edge.
 */
const LEFT = -288;

/**
 * The references must name the nodes further down, and their keys the fields of SoulCastGoalItem.
 */
const goal = node(
  'goal',
  { size: ROW },
  plate('ui/common/row_light'),
  comp(SoulCastGoalItem, {
    nameLabel: ref('goalName', GameLabel),
    descLabel: ref('goalDesc', GameLabel),
    pointsLabel: ref('goalPoints', GameLabel),
    progressLabel: ref('goalProgress', GameLabel),
    goBtn: ref('goBtn', ColorBtn),
  }),
  text('goalName', '', { at: [LEFT, 44], fontSize: 28, color: INK, ...left }),
  text('goalDesc', '', { at: [LEFT, 2], size: [400, 34], fontSize: 24, color: INK, ...left }),
  text('goalPoints', '', { at: [LEFT, -42], fontSize: 22, color: '#2f7d3a', ...left }),
  text('goalProgress', '', { at: [214, 40], size: [160, 30], fontSize: 22, color: FAINT }),
  button('goBtn', '', { at: [214, -16], size: [150, 62], fontSize: 26 }),
);

/**
 * SoulCastGoalPopup finds "countLabel" and "goals" by these names.
 */
export default columnPopup(
  'SoulCastGoalPopup',
  '研发任务',
  { width: 680, spacing: 20 },
  text('countLabel', '', { fontSize: 26, color: GOLD }),
  layoutList('goals', { size: [ROW[0], 0] }, { type: 'vertical', spacingY: 8 }, goal),
);
