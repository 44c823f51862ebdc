import type { ChatChannel } from '../../data/ChatChannel';
import { EditBox } from '../../engine/components/EditBox';
import { InputBlocker } from '../../engine/components/InputBlocker';
import { ScrollView } from '../../engine/components/ScrollView';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { headIcon } from '../../player/head/HeadIcon.prefab';
import { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { bind } from '../../ui/list/ListItemRenderComponentHandler';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { button, iconButton } from '../../ui/prefabs/buttons';
import { inputBox } from '../../ui/prefabs/inputBox';
import { fill } from '../../ui/prefabs/layouts';
import { scrollColumn, scrollList } from '../../ui/prefabs/lists';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { outline, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ImageRichText } from '../../ui/widgets/ImageRichText';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { ChatLinks } from './ChatLinks';
import { ChatMsgCell } from './ChatMsgCell';
import { ChatPanel } from './ChatPanel';
import { EmojiCell } from './EmojiCell';
import { EmojiPicker } from './EmojiPicker';

const EMOJI = 64;

/**
 * Lies over the messages that stand above the edit box `input`, with the emojis at its lower edge. It grows with its
 * parent.
 */
export const emojiPicker = (
  name: string,
  input: string,
  { lines, count, ...props }: NodeProps & { lines: number; count: number },
): PrefabNode =>
  node(
    name,
    { active: false, ...props },
    fill(),
    comp(EmojiPicker, { input: ref(input, EditBox), list: ref(`${name}List`, ScrollListView), count }),
    node(
      'emojiPlate',
      { size: [8 * EMOJI + 32, lines * EMOJI + 24] },
      plate('ui/common/panel'),
      comp(InputBlocker),
      fill({ bottom: 0, centerX: 0 }),
      scrollList(
        `${name}List`,
        { size: [8 * EMOJI, lines * EMOJI] },
        { type: 'grid' },
        node(
          'emoji',
          { size: [EMOJI, EMOJI] },
          comp(EmojiCell, { touchable: true, picture: ref('emojiPicture', GameSprite) }),
          sprite('emojiPicture', { size: [48, 48] }),
        ),
      ),
    ),
  );

interface WritingProps extends NodeProps {
  input: string;
  placeholder: string;
  send: string;
  emoji: string;
}

/** Where the player writes: a button for emojis, the edit box, and one to send. */
export const writingRow = (
  name: string,
  { input, placeholder, send, emoji, ...props }: WritingProps,
  ...edges: ReturnType<typeof fill>[]
): PrefabNode => {
  const width = props.size![0];
  return node(
    name,
    props,
    ...edges,
    iconButton(emoji, 'chat/ui/emoji/bq_icon_expression001', { at: [36 - width / 2, 0], scale: 0.62 }),
    inputBox(
      input,
      { at: [-36, 0], size: [width - 240, 62] },
      { placeholder },
      { horizontalAlign: 'left', overflow: 'clamp', wrap: false, fontSize: 22 },
    ),
    button(send, '发 送', { at: [width / 2 - 76, 0], size: [150, 66], color: 'green' }),
  );
};

const speechCell = node(
  'speech',
  { size: [640, 70] },
  comp(ChatMsgCell, {
    text: ref('speechText', ImageRichText),
    head: ref('speechHead', HeadIconComponent),
    lb_server: ref('lb_server', GameLabel),
    lb_name: ref('lb_name', GameLabel),
    lb_channel: ref('lb_channel', GameLabel),
    bubble: ref('bubble'),
    bindings: [bind('lb_name', GameLabel, 'nameLine'), bind('lb_channel', GameLabel, 'channelTag')],
  }),
  headIcon('speechHead', { scale: 0.62 }),
  text('lb_server', '', { fontSize: 18, color: '#9a7a52' }),
  text('lb_name', '', { fontSize: 20, color: '#8a4b1d' }),
  node('lb_channel', comp(GameLabel, { fontSize: 18 }), outline(undefined, 1)),
  node('bubble', { size: [60, 40] }, plate('chat/ui/speech_bubble')),
  node('speechText', comp(ImageRichText, { fontSize: 22 }), comp(ChatLinks)),
);

const noticeCell = node(
  'notice',
  { size: [640, 28] },
  comp(ChatMsgCell, { text: ref('noticeText', ImageRichText) }),
  node(
    'noticeText',
    { color: '#9a7a52' },
    comp(ImageRichText, { fontSize: 20, horizontalAlign: 'center' }),
    comp(ChatLinks),
  ),
);

/** The messages of a `ChatColumn`, in the scroll view `name`. */
export const messageColumn = (name: string, { size, ...place }: NodeProps): PrefabNode => {
  const [width, height] = size!;
  return node(
    `${name}Field`,
    { size, ...place },
    plate('ui/common/panel_light'),
    scrollColumn(name, { size: [width - 12, height - 12], spacing: 12 }, speechCell, noticeCell),
  );
};

/** A `ChatPanel`: the messages of one channel, and below them where the player writes. */
export function chatPanel(name: string, { channel, size, ...place }: NodeProps & { channel: ChatChannel }): PrefabNode {
  const [width, height] = size!;
  const [input, send, emoji] = [`${name}Input`, `${name}Send`, `${name}Emoji`];
  const messages = { at: [0, 44], size: [width, height - 88] } as const;
  return node(
    name,
    { size, ...place },
    comp(ChatPanel, {
      channel,
      scroll: ref(`${name}Messages`, ScrollView),
      input: ref(input, EditBox),
      sendBtn: ref(send, ScaleButton),
      emojiBtn: ref(emoji, ScaleButton),
      emojis: ref(`${name}Emojis`, EmojiPicker),
    }),
    messageColumn(`${name}Messages`, messages),
    node('emojiField', messages, emojiPicker(`${name}Emojis`, input, { size: messages.size, lines: 5, count: 100 })),
    writingRow(`${name}Writing`, {
      input,
      placeholder: '请输入内容',
      send,
      emoji,
      at: [0, 40 - height / 2],
      size: [width, 72],
    }),
  );
}
