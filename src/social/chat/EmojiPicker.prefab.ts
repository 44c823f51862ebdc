import { EditBox } from '../../engine/components/EditBox';
import { InputBlocker } from '../../engine/components/InputBlocker';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { fill } from '../../ui/prefabs/layouts';
import { scrollList } from '../../ui/prefabs/lists';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { EmojiCell } from './EmojiCell';
import { EmojiPicker } from './EmojiPicker';

const CELL = 64;

/** Lies over the messages, its emojis at the lower edge. They go to the edit box `input` of the same prefab. */
export const emojiPicker = (
  name: string,
  input: string,
  { lines, count, ...props }: NodeProps & { lines: number; count: number },
): PrefabNode => {
  const size = [8 * CELL + 32, lines * CELL + 24] as const;
  return node(
    name,
    { active: false, ...props },
    fill(),
    comp(EmojiPicker, { input: ref(input, EditBox), list: ref(`${name}List`, ScrollListView), count }),
    node(
      'emojiPlate',
      { size },
      plate('ui/common/panel'),
      comp(InputBlocker),
      fill({ bottom: 0, centerX: 0 }),
      scrollList(
        `${name}List`,
        { size: [8 * CELL, lines * CELL] },
        { type: 'grid' },
        node(
          'emoji',
          { size: [CELL, CELL] },
          comp(EmojiCell, { touchable: true, picture: ref('emojiPicture', GameSprite) }),
          sprite('emojiPicture', { size: [48, 48] }),
        ),
      ),
    ),
  );
};

/** What the player types in one line. */
export const messageInput = (name: string, placeholder: string, props: NodeProps): PrefabNode => {
  const [width, height] = props.size!;
  return node(
    name,
    props,
    plate('ui/common/input'),
    comp(EditBox, { label: ref(`${name}Text`, GameLabel), placeholder }),
    text(`${name}Text`, '', {
      size: [width - 32, height - 16],
      horizontalAlign: 'left',
      overflow: 'clamp',
      wrap: false,
      fontSize: 22,
    }),
  );
};

export default emojiPicker('EmojiPicker', 'input', { lines: 3, count: 20 });
