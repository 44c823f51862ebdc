import { comp, node, ref } from '../../engine/prefab';
import { headIcon } from '../../player/head/HeadIcon.prefab';
import { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { button } from '../../ui/prefabs/buttons';
import { popupFrame } from '../../ui/prefabs/frames';
import { layoutList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { tabBar } from '../../ui/prefabs/tabs';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { ChatPartnerItem } from './ChatPartnerItem';
import { emojiPicker, messageColumn, writingRow } from './chatPrefabs';

const partner = node(
  'partner',
  { size: [124, 128] },
  comp(ChatPartnerItem, { head: ref('partnerHead', HeadIconComponent), mark: ref('partnerMark') }),
  node('partnerMark', { size: [124, 126] }, plate('ui/common/row_selected')),
  headIcon(
    'partnerHead',
    { at: [0, 12], scale: 0.74 },
    {},
    outlined('playerName', '', { at: [0, -74], size: [150, 30], fontSize: 24 }),
  ),
);

export default popupFrame(
  'PrivateChatPopup',
  '聊天',
  [704, 1080],
  tabBar('tabBar', { at: [0, 446], tab: [180, 62] }),
  messageColumn('sl_msg', { at: [0, -12], size: [664, 834] }),
  node(
    'partnerPanel',
    { at: [0, -12], size: [664, 834] },
    node('partnerField', { at: [-262, 0], size: [140, 834] }, plate('ui/common/panel')),
    layoutList(
      'partners',
      { at: [-262, 408], size: [124, 0], anchor: [0.5, 1] },
      { type: 'vertical', spacingY: 6 },
      partner,
      { itemComponentName: 'ChatPartnerItem' },
    ),
    node(
      'partnerTitle',
      { at: [70, 392], size: [524, 50] },
      plate('ui/common/shade'),
      text('partnerName', '', { at: [-246, 0], size: [370, 32], fontSize: 22, ...left }),
      button('partnerBtn', '删除', { at: [204, 0], size: [96, 40], fontSize: 20, color: 'red' }),
    ),
  ),
  node(
    'emojiField',
    { at: [0, -12], size: [664, 834] },
    emojiPicker('emojis', 'input', { size: [664, 834], lines: 5, count: 100 }),
  ),
  writingRow('writing', {
    input: 'input',
    placeholder: '请输入内容',
    send: 'sendBtn',
    emoji: 'emojiBtn',
    at: [0, -478],
    size: [652, 72],
  }),
);
