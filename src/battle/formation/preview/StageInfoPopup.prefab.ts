import { InputBlocker } from '../../../engine/components/InputBlocker';
import { Layout } from '../../../engine/components/Layout';
import { comp, node } from '../../../engine/prefab';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { button, costButton, iconButton } from '../../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { panel, titleBar } from '../../../ui/prefabs/frames';
import { column, row } from '../../../ui/prefabs/layouts';
import { scrollList } from '../../../ui/prefabs/lists';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { outlined, text } from '../../../ui/prefabs/texts';
import { teamBoard } from '../board/teamPrefabs';
import { formationTeamBtn } from '../edit/formationTeamBtnPrefab';

const WIDTH = 660;
const SCALE = 0.84;

/** As high as what it has to tell. */
export default node(
  'StageInfoPopup',
  { size: [WIDTH, 0] },
  plate('ui/common/popup'),
  comp(InputBlocker),
  comp(Layout, { type: 'vertical', resizeMode: 'container', spacingY: 12, paddingTop: 50, paddingBottom: 36 }),
  node(
    'head',
    { size: [WIDTH, 0] },
    titleBar('', { at: [0, 46] }),
    iconButton('closeBtn', 'ui/common/btn_close', { at: [WIDTH / 2 - 24, 26] }),
  ),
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
