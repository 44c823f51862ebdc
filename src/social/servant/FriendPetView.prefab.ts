import { Mask } from '../../engine/components/Mask';
import { comp, node, ref } from '../../engine/prefab';
import { heroModel } from '../../hero/model/heroModelPrefab';
import { headIcon } from '../../player/head/HeadIcon.prefab';
import { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { button, costButton, iconButton, sideButton } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { panel } from '../../ui/prefabs/frames';
import { row } from '../../ui/prefabs/layouts';
import { scrollList } from '../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { TweenHolder } from '../../ui/widgets/TweenHolder';
import { staminaLine } from '../friend/friendPrefabs';
import { FriendPetSlotItem } from './FriendPetSlotItem';
import { identityTag } from './identityTag';

const WIDTH = 676;
const SCENE = 470;
/** Four of them fill the row. */
const SLOT = [161, 144] as const;

const slot = node(
  'slot',
  { size: SLOT },
  plate('ui/common/panel'),
  comp(ScaleButton),
  comp(FriendPetSlotItem, {
    playerGroup: ref('playerGroup'),
    head: ref('slotHead', HeadIconComponent),
    tipsImg: ref('tipsImg', GameSprite),
    identityImg: ref('identityImg'),
    identityText: ref('identityText', GameLabel),
    arrowImg: ref('arrowImg'),
    unlockTxt: ref('unlockTxt', GameLabel),
    redImg: ref('redImg'),
  }),
  node('playerGroup', { at: [0, 8] }, headIcon('slotHead', { scale: 0.86 })),
  sprite('tipsImg', { at: [0, 24], size: [52, 52] }),
  identityTag({ at: [0, -50] }),
  outlined('unlockTxt', '', { at: [0, -32], size: [110, 56], fontSize: 20, lineHeight: 24 }),
  node('arrowImg', { size: SLOT }, plate('ui/common/chosen')),
  node('redImg', { at: [66, 60] }, picture('ui/common/red_dot')),
);

const mail = sideButton('mail', '信件', 'icon/mail_blue');
mail.children[0]!.components.push(comp(TweenHolder));

export default node(
  'FriendPetView',
  { size: [WIDTH, 960] },
  panel(
    'master',
    { at: [0, 420], size: [WIDTH, 116] },
    text('lb_noMaster', '暂无主人，无需上交任何资源产出', { fontSize: 24, color: MUTED }),
    node(
      'masterPart',
      headIcon('masterHead', { at: [-268, 0], scale: 0.86 }),
      text('masterCaption', '主人', { ...left, at: [-204, 26], fontSize: 22, color: MUTED }),
      text('lb_master', '', { ...left, at: [-150, 26], size: [300, 34], fontSize: 26, color: GOLD }),
      text('lb_masterPower', '', { ...left, at: [10, -22], size: [160, 30], fontSize: 22 }),
      text('handedInCaption', '已上缴:', { ...left, at: [-204, -22], fontSize: 22, color: MUTED }),
      sprite('handedInIcon', { at: [-106, -22], size: [34, 34] }),
      text('lb_handedIn', '', { ...left, at: [-82, -22], size: [86, 32], fontSize: 24 }),
      button('rebelBtn', '反 叛', { at: [246, 0], size: [140, 68], color: 'red', fontSize: 26 }),
    ),
  ),
  panel(
    'scene',
    { at: [0, 118], size: [WIDTH, SCENE] },
    node(
      'window',
      { size: [WIDTH - 12, SCENE - 12] },
      comp(Mask),
      node('land', { at: [0, 250] }, picture('ui/bg/bg_spring')),
      node(
        'servantPart',
        heroModel('figure', { at: [-170, -170] }),
        node('servant', { at: [130, -170] }, comp(SpinePlayer)),
        node('namePlate', { at: [130, 98], size: [284, 116] }, plate('ui/common/shade')),
        outlined('lb_name', '', { at: [130, 130], size: [264, 36], fontSize: 26, color: GOLD }),
        outlined('lb_stage', '', { at: [130, 96], size: [264, 30], fontSize: 22 }),
        outlined('receivedCaption', '已上缴资源：', { ...left, at: [0, 60], fontSize: 22 }),
        sprite('receivedIcon', { at: [150, 60], size: [32, 32] }),
        outlined('lb_received', '', { ...left, at: [170, 60], size: [96, 30], fontSize: 22 }),
      ),
    ),
    node('staminaPlate', { at: [-WIDTH / 2 + 190, SCENE / 2 - 38], size: [360, 56] }, plate('ui/common/shade')),
    staminaLine({ at: [-WIDTH / 2 + 20, SCENE / 2 - 38] }),
    iconButton('helpBtn', 'ui/common/btn_help', { at: [WIDTH / 2 - 42, SCENE / 2 - 42] }),
    node(
      'emptyPart',
      outlined('arrestTips', '抓捕自己的好友/其他玩家，获得他10%铜钱的挂机收益', {
        at: [0, -104],
        size: [600, 34],
        fontSize: 24,
      }),
      costButton('arrestBtn', '抓 捕', { at: [0, -170] }),
    ),
  ),
  node(
    'doors',
    { at: [0, -178], size: [0, 96] },
    row(4),
    sideButton('work', '收获', 'icon/task_orange'),
    sideButton('interact', '互动', 'icon/gift_pink'),
    sideButton('helpMe', '求救', 'icon/notice_red'),
    sideButton('record', '记录', 'icon/scroll_brown'),
    sideButton('like', '点赞', 'icon/heal_pink'),
    sideButton('revenge', '复仇', 'icon/war_purple'),
    mail,
  ),
  scrollList('slots', { at: [0, -306], size: [WIDTH, 148] }, { type: 'horizontal', spacingX: 10 }, slot, {
    itemClassName: 'FriendPetSlotItem',
  }),
  button('releaseBtn', '释 放', { at: [0, -430], color: 'blue' }),
);
