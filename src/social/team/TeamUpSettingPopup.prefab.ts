import { node, type PrefabNode } from '../../engine/prefab';
import { dialogFrame } from '../../ui/common/dialog/dialogFrame';
import { button } from '../../ui/prefabs/buttons';
import { checkBox } from '../../ui/prefabs/checkBox';
import { INK } from '../../ui/prefabs/colors';
import { inputBox } from '../../ui/prefabs/inputBox';
import { row } from '../../ui/prefabs/layouts';
import { text } from '../../ui/prefabs/texts';

const line = (name: string, caption: string, box: PrefabNode): PrefabNode =>
  node(name, { size: [0, 64] }, row(20), text(`${name}Caption`, caption, { fontSize: 26, color: INK }), box);

export default dialogFrame(
  'TeamUpSettingPopup',
  '创建队伍',
  600,
  line('nameLine', '队伍名字', inputBox('nameBox', { size: [340, 64] }, { editable: false })),
  line(
    'limitLine',
    '主线关卡',
    inputBox('limitBox', { size: [340, 64] }, { placeholder: '请输入限制关卡', maxLength: 6 }),
  ),
  node(
    'options',
    { size: [0, 48] },
    row(60),
    checkBox('Toggle', '需要审核', { color: INK }),
    checkBox('Toggle1', '是否公开', { color: INK }),
  ),
  node('answers', { size: [0, 72] }, row(32), button('noBtn', '取消'), button('yesBtn', '确定', { color: 'green' })),
);
