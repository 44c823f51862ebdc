import { button } from '../../../ui/prefabs/buttons';
import { MUTED } from '../../../ui/prefabs/colors';
import { popupFrame } from '../../../ui/prefabs/frames';
import { inputBox } from '../../../ui/prefabs/inputBox';
import { text } from '../../../ui/prefabs/texts';

export default popupFrame(
  'RedeemCodePopup',
  '兑换码',
  [560, 380],
  text('hint', '每个兑换码只能使用一次', { at: [0, 84], fontSize: 24, color: MUTED }),
  inputBox('editBox', { at: [0, 16], size: [440, 72] }, { placeholder: '请输入兑换码', maxLength: 32 }),
  button('btn_ope', '兑 换', { at: [0, -100], size: [220, 80], color: 'green' }),
);
