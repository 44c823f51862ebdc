/*
 * Lays out the stage window as two blocks that can be hidden separately: the enemy board on top,
 * and below it the power, the rewards and the buttons. StageInfoPopup finds the nodes by name and
 * fills in the texts left empty here, among them the title.
 */
import { node } from '../../../engine/prefab';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { button, costButton } from '../../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { columnPopup, panel } from '../../../ui/prefabs/frames';
import { column, row } from '../../../ui/prefabs/layouts';
import { scrollList } from '../../../ui/prefabs/lists';
import { picture } from '../../../ui/prefabs/pictures';
import { outlined, text } from '../../../ui/prefabs/texts';
import { teamBoard } from '../board/teamPrefabs';
import { formationTeamBtn } from '../edit/formationTeamBtnPrefab';

/**
 * The blocks are 44 narrower, 616, and the reward list is 84 narrower, 576, which leaves it 20 on
 * each side of its panel.
 */
const WIDTH = 660;
/**
 * The board's height of 540 becomes 453.6 and its panel 465.6. The board's offset, half the scaled
 * height or 226.8, follows from the same number, so both move together when it changes.
 */
const SCALE = 0.84;

export default columnPopup(
  'StageInfoPopup',
  '',
  { width: WIDTH, spacing: 12 },
  panel(
    'top',
    { size: [WIDTH - 44, 540 * SCALE + 12] },
    teamBoard('enemies', { at: [16, -270 * SCALE] }, { locked: true }, { scale: SCALE, isEnemy: true }),
  ),
  node(
    'bottom',
    { size: [WIDTH - 44, 0] },
    column(12),
    node(
      'powerRow',
      { size: [0, 52] },
      row(8),
      node('powerIcon', { scale: 0.8 }, picture('ui/common/attr_attack')),
      outlined('power', '', { fontSize: 34, color: GOLD }),
    ),
    panel(
      'rewardBox',
      { size: [WIDTH - 44, 176] },
      text('rewardTitle', '', { at: [0, 66], fontSize: 24, color: MUTED }),
      scrollList(
        'rewards',
        { at: [0, -20], size: [WIDTH - 84, 120] },
        { type: 'horizontal', spacingX: 12 },
        itemIcon('reward', {}, { touchEnabled: true }),
        { itemClassName: 'ItemIcon', alignCenter: true },
      ),
    ),
    node(
      'buttons',
      { size: [0, 92] },
      row(24),
      button('extraBtn', '记 录', { size: [180, 72], color: 'blue' }),
      formationTeamBtn('teamBtn', { size: [180, 72] }),
      costButton('fightBtn', '', { fontSize: 28 }),
    ),
  ),
);
