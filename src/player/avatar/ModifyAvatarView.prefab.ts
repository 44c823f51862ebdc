import { comp, node, ref } from '../../engine/prefab';
import { costButton } from '../../ui/prefabs/buttons';
import { GOLD, MUTED, PALE } from '../../ui/prefabs/colors';
import { panel, popupFrame } from '../../ui/prefabs/frames';
import { column } from '../../ui/prefabs/layouts';
import { scrollList } from '../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { tabBar } from '../../ui/prefabs/tabs';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { avatarFrame } from '../frame/AvatarFrame.prefab';
import { ModifyAvatarItem } from './ModifyAvatarItem';

const cell = node(
  'choice',
  { size: [116, 116] },
  comp(ModifyAvatarItem, {
    avatar: ref('face', GameSprite),
    frame: ref('rim', GameSprite),
    img_gou: ref('img_gou'),
    img_use: ref('img_use'),
    lock: ref('lockMark'),
    redNode: ref('redNode'),
  }),
  node('socket', { size: [108, 108] }, plate('ui/common/cell_empty')),
  sprite('face', { size: [96, 96] }),
  node('rim', { size: [96, 96] }, comp(GameSprite, { type: 'sliced', sizeMode: 'custom' })),
  node('lockMark', { at: [36, -34], scale: 0.7 }, picture('ui/common/lock')),
  node(
    'img_use',
    { at: [0, -38], size: [80, 28] },
    plate('ui/common/shade'),
    outlined('useText', '使用中', { fontSize: 20, color: '#9dff6a' }),
  ),
  node('img_gou', { size: [116, 116] }, plate('ui/common/selection')),
  node('redNode', { at: [46, 46] }, picture('ui/common/red_dot')),
);

/** "获取条件：完成每日任务" */
const fact = (name: string, caption: string) =>
  node(
    `${name}Row`,
    { size: [370, 32], anchor: [0, 0.5] },
    text('caption', caption, { ...left, fontSize: 22, color: PALE }),
    outlined(name, '', { at: [112, 0], size: [258, 32], ...left, fontSize: 22 }),
  );

export default popupFrame(
  'ModifyAvatarView',
  '个性设置',
  [672, 1060],
  node(
    'preview',
    { at: [0, 370], size: [632, 218] },
    picture('ui/common/banner_dawn'),
    node(
      'facts',
      { at: [-290, 84], size: [370, 0], anchor: [0, 1] },
      column(4),
      outlined('nameLb', '', { size: [370, 46], ...left, fontSize: 32, color: GOLD }),
      outlined('conditionLb', '', { size: [370, 66], ...left, fontSize: 22, lineHeight: 30, verticalAlign: 'top' }),
      fact('time', '使用期限：'),
      fact('wayLb', '获取条件：'),
    ),
    sprite('avatarView', { at: [206, 0], size: [150, 150] }),
    node(
      'frameView',
      { at: [206, 0] },
      sprite('ownFace', { size: [132, 132] }),
      avatarFrame('frameIcon', { size: [150, 150] }),
    ),
  ),
  tabBar('tabBar', { at: [0, 216], tab: [300, 66] }),
  panel(
    'choicePanel',
    { at: [0, -110], size: [632, 576] },
    scrollList('choices', { size: [604, 552] }, { type: 'grid', spacingX: 6, spacingY: 8, paddingTop: 4 }, cell, {
      itemClassName: 'ModifyAvatarItem',
      emptyTip: ref('emptyTip'),
    }),
    text('emptyTip', '暂无数据', { fontSize: 24, color: MUTED }),
  ),
  costButton('btn_ope', '', { at: [0, -458], size: [240, 88], color: 'green', fontSize: 28 }),
);
