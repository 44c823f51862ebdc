import { comp, node } from '../../engine/prefab';
import { button } from '../../ui/prefabs/buttons';
import { checkBox } from '../../ui/prefabs/checkBox';
import { GOLD, PALE } from '../../ui/prefabs/colors';
import { row } from '../../ui/prefabs/layouts';
import { text } from '../../ui/prefabs/texts';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { noticeFrame } from './noticeFrame';

function link(name: string, label: string, fontSize: number) {
  const made = text(name, label, { fontSize, color: GOLD, underline: true });
  made.components.push(comp(ScaleButton));
  return made;
}

export default noticeFrame(
  'UserProtoPanel',
  '温馨提示',
  [600, 560],
  text('notice', '欢迎来到游戏！在你开始游戏之前，请仔细阅读以下协议，了解我们如何收集、使用和保护你的个人信息。', {
    at: [0, 132],
    size: [500, 150],
    fontSize: 26,
    lineHeight: 40,
  }),
  node(
    'links',
    { at: [0, 22], size: [0, 40] },
    row(40),
    link('privacy1', '《隐私政策》', 26),
    link('user1', '《用户协议》', 26),
  ),
  node(
    'consent',
    { at: [0, -62], size: [0, 48] },
    row(2),
    checkBox('hasRead', '我已经详细阅读', { fontSize: 22, color: PALE }),
    link('privacy2', '《隐私政策》', 22),
    text('and', '和', { fontSize: 22 }),
    link('user2', '《用户协议》', 22),
  ),
  node(
    'buttons',
    { at: [0, -190], size: [0, 72] },
    row(40),
    button('refuseBtn', '拒绝', { color: 'grey' }),
    button('agreeBtn', '同意', { color: 'green' }),
  ),
);
