import { Layout } from '../../engine/components/Layout';
import { comp, node, ref } from '../../engine/prefab';
import { headIcon } from '../../player/head/HeadIcon.prefab';
import { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { GOLD, INK, MUTED } from '../../ui/prefabs/colors';
import { panel, popupFrame } from '../../ui/prefabs/frames';
import { column } from '../../ui/prefabs/layouts';
import { scrollColumn } from '../../ui/prefabs/lists';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { left, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ImageRichText } from '../../ui/widgets/ImageRichText';
import { FriendPetBroadcastItem } from './FriendPetBroadcastItem';
import { identityTag } from './identityTag';

const WIDTH = 620;
const TEXTS = WIDTH - 48;

/** As high as what it tells. */
const story = node(
  'story',
  { size: [WIDTH, 0] },
  plate('ui/common/row_light'),
  comp(Layout, { type: 'vertical', resizeMode: 'container', spacingY: 6, paddingTop: 14, paddingBottom: 16 }),
  comp(FriendPetBroadcastItem, {
    playerHead: ref('playerHead', HeadIconComponent),
    itemName: ref('itemName', GameLabel),
    identityText: ref('identityText', GameLabel),
    timeTxt: ref('timeTxt', GameLabel),
    recordTxt: ref('recordTxt', ImageRichText),
    commendBtn: ref('commendBtn', ColorBtn),
    commendImg: ref('commendImg', GameSprite),
    commendTImes: ref('commendTImes', GameLabel),
    gapNode: ref('gapNode'),
    commendInfoGroup: ref('commendInfoGroup'),
    commendTxt: ref('commendTxt', ImageRichText),
  }),
  node(
    'about',
    { size: [TEXTS, 92] },
    headIcon('playerHead', { at: [-238, 0], scale: 0.8 }),
    text('itemName', '', { ...left, at: [-178, 20], size: [260, 34], fontSize: 26, color: INK }),
    identityTag({ at: [-146, -20] }),
    text('timeTxt', '', { ...left, at: [-104, -20], size: [200, 28], fontSize: 20, color: '#7a5c40' }),
    node(
      'commendBtn',
      { at: [226, 0], size: [100, 84] },
      comp(ColorBtn),
      sprite('commendImg', { at: [0, 12], size: [60, 60] }),
      text('commendTImes', '', { at: [0, -32], size: [96, 28], fontSize: 24, color: INK }),
    ),
  ),
  node('recordTxt', comp(ImageRichText, { fontSize: 24, lineHeight: 36, maxWidth: TEXTS })),
  node('gapNode', { size: [TEXTS, 2] }),
  node(
    'commendInfoGroup',
    { size: [TEXTS, 0] },
    column(),
    node('commendTxt', comp(ImageRichText, { fontSize: 24, lineHeight: 34, maxWidth: TEXTS })),
  ),
);

const list = scrollColumn('recordList', { at: [0, -90], size: [WIDTH, 780], spacing: 8 }, story);
list.components.push(comp(LayoutListView, { itemComponentName: 'FriendPetBroadcastItem', emptyNode: ref('emptyTip') }));

export default popupFrame(
  'FriendPetBroadcastPopup',
  '灵仆',
  [680, 1040],
  panel(
    'own',
    { at: [0, 396], size: [WIDTH, 136] },
    headIcon('playerHeadSelf', { at: [-240, 0] }),
    text('playerName', '', { ...left, at: [-170, 24], size: [240, 36], fontSize: 28, color: GOLD }),
    text('playerFight', '', { ...left, at: [-170, -24], size: [240, 32], fontSize: 24 }),
    text('commendMyTimes', '', { ...left, at: [84, 24], size: [210, 32], fontSize: 24 }),
    text('commendOtherTimes', '', { ...left, at: [84, -24], size: [210, 32], fontSize: 24 }),
  ),
  list,
  text('emptyTip', '什么都没有哦', { at: [0, -90], fontSize: 26, color: MUTED }),
);
