import { InputBlocker } from '../../engine/components/InputBlocker';
import { comp, node } from '../../engine/prefab';
import { headIcon } from '../../player/head/HeadIcon.prefab';
import { button, iconButton } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { titleBar } from '../../ui/prefabs/frames';
import { behindNotch, fill } from '../../ui/prefabs/layouts';
import { scrollColumn } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { tabBar } from '../../ui/prefabs/tabs';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { ImageRichText } from '../../ui/widgets/ImageRichText';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { ChatLinks } from './ChatLinks';
import { emojiPicker, writingRow } from './chatPrefabs';

const WIDTH = 664;

/** As another player's message stands. The text covers the bubble, so that its links can be tapped. */
const message = node(
  'chat_info_item',
  { size: [WIDTH, 104] },
  node('notice', { size: [620, 62] }, plate('ui/common/row_light')),
  node(
    'player',
    node('gp_head', { at: [-284, 0] }, headIcon('head', { scale: 0.76 })),
    node('name_bg', { at: [-232, 35], size: [230, 28], anchor: [0, 0.5] }, plate('ui/common/shade')),
    text('player_name_lb', '', { at: [-220, 35], fontSize: 20, color: GOLD, ...left }),
    node(
      'bubble',
      { at: [-236, 17], size: [540, 66], anchor: [0, 1] },
      plate('chat/ui/speech_bubble'),
      comp(ScaleButton, { Scale: 1 }),
    ),
    button('btn_jubao', '举报', { at: [53, 35], size: [76, 32], fontSize: 18, color: 'red' }),
  ),
  node('content_lb', { at: [39, 0] }, comp(ImageRichText, { fontSize: 20 }), comp(ChatLinks)),
);

const messages = scrollColumn('messages', { size: [WIDTH, 866], spacing: 6 }, message);
messages.components.push(fill());

export default node(
  'ChatView',
  { size: [720, 1280] },
  fill(),
  node('black_bg', { size: [720, 1280] }, plate('ui/common/mask'), behindNotch),
  node(
    'chat_gp',
    { size: [720, 1140] },
    plate('ui/common/window'),
    fill({ left: 0, right: 0, top: 140, bottom: 0 }),
    comp(InputBlocker),
    node('top', { at: [0, 570], size: [420, 76] }, fill({ top: -38 }), titleBar('聊天')),
    node(
      'corner',
      { at: [320, 530], size: [88, 88] },
      fill({ top: -30, right: 0 }),
      iconButton('close_btn', 'ui/common/btn_close'),
    ),
    node('tabs', { at: [0, 496], size: [600, 64] }, fill({ top: 46 }), tabBar('tabbar', { tab: [180, 62] })),
    node(
      'banner',
      { at: [0, 436], size: [WIDTH, 30] },
      fill({ top: 116 }),
      text('bannerText', '倡导绿色正能量聊天，严禁发送任何违规行为~~', { fontSize: 20, color: MUTED }),
    ),
    node(
      'field',
      { size: [WIDTH, 866] },
      fill({ top: 154, bottom: 112 }),
      messages,
      text('refresh_tip_lb', '下拉刷新', { active: false, fontSize: 20, color: MUTED }),
      node(
        'newest',
        { at: [0, -400], size: [180, 44] },
        fill({ bottom: 12 }),
        node(
          'new_msg_tip',
          { active: false, size: [180, 44] },
          plate('ui/common/btn_green'),
          comp(ScaleButton),
          outlined('newText', '新消息通知', { fontSize: 22 }),
        ),
      ),
      emojiPicker('emojis', 'input_edt', { size: [WIDTH, 866], lines: 3, count: 20 }),
    ),
    writingRow(
      'writing',
      {
        input: 'input_edt',
        placeholder: '请点击输入信息内容',
        send: 'send_btn',
        emoji: 'emoji_btn',
        at: [0, -514],
        size: [WIDTH, 72],
      },
      fill({ bottom: 26 }),
    ),
  ),
);
