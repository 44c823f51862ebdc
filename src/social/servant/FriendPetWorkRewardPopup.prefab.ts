import { ResPath } from '../../core/res/ResPath';
import { comp, node } from '../../engine/prefab';
import { headIcon } from '../../player/head/HeadIcon.prefab';
import { itemGrid } from '../../ui/common/item/itemPrefabs';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { column, row } from '../../ui/prefabs/layouts';
import { plate } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { ImageRichText } from '../../ui/widgets/ImageRichText';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';

const WIDTH = 620;

export default node(
  'FriendPetWorkRewardPopup',
  { size: [WIDTH, 660] },
  node(
    'light',
    { at: [0, 330], scale: 2.4 },
    comp(SpinePlayer, { source: ResPath.effectPath('gold_light'), defaultAction: 'idle' }),
  ),
  node('board', { size: [WIDTH, 660] }, plate('ui/common/popup')),
  node('topEffect', { at: [0, 330] }, comp(SpinePlayer, { source: ResPath.spinePath('work_celebration') })),
  node(
    'parts',
    { at: [0, -10] },
    column(18),
    node(
      'petGroup',
      { size: [WIDTH - 60, 112] },
      headIcon('petHead', { at: [-84, 0] }),
      outlined('petName', '', { ...left, at: [-10, 0], size: [280, 40], fontSize: 30, color: GOLD }),
    ),
    node(
      'timeLine',
      { size: [0, 36] },
      row(8),
      text('timeCaption', '打工时长:', { fontSize: 26, color: MUTED }),
      text('workTime', '', { fontSize: 26 }),
    ),
    node(
      'workTips',
      comp(ImageRichText, { fontSize: 24, lineHeight: 38, maxWidth: WIDTH - 80, horizontalAlign: 'center' }),
    ),
    itemGrid('rewardList'),
  ),
  button('getRewardBtn', '领取奖励', { at: [0, -260], size: [240, 80] }),
);
