import { type NodeProps, node, type PrefabNode } from '../../engine/prefab';
import { iconButton } from '../../ui/prefabs/buttons';
import { MUTED } from '../../ui/prefabs/colors';
import { inputBox } from '../../ui/prefabs/inputBox';
import { row } from '../../ui/prefabs/layouts';
import { sprite } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';

/** What a `FoundingPopup` asks for, and the price: 600 wide and 380 high. */
export const foundingForm = (props: NodeProps = {}): PrefabNode =>
  node(
    'form',
    { size: [600, 380], ...props },
    text('nameCaption', '门派名称:', { at: [-296, 156], ...left, fontSize: 24, color: MUTED }),
    inputBox(
      'nameEdt',
      { at: [20, 156], size: [360, 64] },
      { placeholder: '请输入门派名称', maxLength: 8 },
      { fontSize: 28 },
    ),
    iconButton('random_name_btn', 'ui/common/btn_dice', { at: [252, 156], size: [72, 72] }),
    text('noticeCaption', '门派宣言:', { at: [-296, 84], ...left, fontSize: 24, color: MUTED }),
    inputBox('noticeEdt', { at: [0, -26], size: [592, 168] }, { multiline: true }, { fontSize: 24 }),
    node(
      'price',
      { at: [0, -156] },
      row(8),
      text('costCaption', '创建消耗:', { fontSize: 24, color: MUTED }),
      sprite('costIcon', { size: [40, 40] }),
      outlined('costLb', '', { fontSize: 26 }),
    ),
  );
