import { node } from '../../engine/prefab';
import { button, costButton, iconButton } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { panel } from '../../ui/prefabs/frames';
import { row } from '../../ui/prefabs/layouts';
import { scrollList } from '../../ui/prefabs/lists';
import { left, text } from '../../ui/prefabs/texts';
import { friendCell, heldCans, PAGE, staminaLine } from './friendPrefabs';

const [WIDTH, HEIGHT] = PAGE;
const TOP = HEIGHT / 2;
const LINE = TOP - 38;
const BUTTONS = 54 - TOP;
/** Of the list, and its upper edge. */
const LIST = [WIDTH - 16, HEIGHT - 190] as const;
const LIST_TOP = LINE - 38;

export default node(
  'FriendListPanel',
  { size: PAGE },
  node(
    'gp_count',
    { at: [-WIDTH / 2 + 16, LINE], size: [0, 40], anchor: [0, 0.5] },
    row(4),
    text('countCaption', '好友：', { fontSize: 26, color: MUTED }),
    text('lb_count', '', { fontSize: 26, color: GOLD }),
  ),
  staminaLine({ at: [-WIDTH / 2 + 16, LINE] }),
  button('btn_record', '抢夺记录', { at: [206, LINE], size: [140, 56], fontSize: 22, color: 'blue' }),
  iconButton('btn_help', 'ui/common/btn_help', { at: [312, LINE], size: [56, 56] }),
  scrollList(
    'list',
    { at: [0, LIST_TOP], size: LIST, anchor: [0.5, 1] },
    { type: 'vertical', spacingY: 8 },
    friendCell,
    { itemClassName: 'FriendListItem' },
  ),
  text('lb_empty', '', { at: [0, 60], fontSize: 26, color: MUTED }),
  button('btn_oneKey', '一键领取并赠送', { at: [0, BUTTONS], size: [300, 76] }),
  node(
    'gp_requests',
    { at: [0, BUTTONS] },
    button('btn_refuseAll', '一键忽略', { at: [-130, 0], color: 'blue' }),
    button('btn_agreeAll', '一键同意', { at: [130, 0] }),
  ),
  node(
    'gp_refresh',
    { at: [0, BUTTONS] },
    costButton('btn_refresh', '', {}),
    text('lb_free', '', { ...left, at: [130, 0], size: [200, 32], fontSize: 22, color: MUTED }),
  ),
  heldCans({ at: [0, 118 - TOP] }),
  node(
    'gp_wx',
    panel('hostFriends', { at: [0, LIST_TOP], size: LIST, anchor: [0.5, 1] }),
    button('btn_share', '邀请好友', { at: [0, BUTTONS], size: [240, 76], color: 'green' }),
  ),
);
