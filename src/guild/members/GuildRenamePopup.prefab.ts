import { node } from '../../engine/prefab';
import { button, iconButton } from '../../ui/prefabs/buttons';
import { MUTED } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { inputBox } from '../../ui/prefabs/inputBox';
import { row } from '../../ui/prefabs/layouts';
import { sprite } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';

export default popupFrame(
  'GuildRenamePopup',
  '更改名称',
  [600, 400],
  node(
    'name',
    { at: [0, 64] },
    row(12),
    text('nameCaption', '门派名称:', { fontSize: 26, color: MUTED }),
    inputBox(
      'nameEdt',
      { size: [300, 64] },
      { placeholder: '请输入门派名称', maxLength: 8 },
      { horizontalAlign: 'left' },
    ),
    iconButton('random_name_btn', 'icon/game', { size: [60, 60] }),
  ),
  node(
    'price',
    { at: [0, -22] },
    row(10),
    text('priceCaption', '更改消耗:', { fontSize: 26, color: MUTED }),
    sprite('costIcon', { size: [44, 44] }),
    text('costLb', '', { fontSize: 28 }),
  ),
  button('confirmBtn', '确 认', { at: [0, -122], color: 'green' }),
);
