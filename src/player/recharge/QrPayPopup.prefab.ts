import { popupFrame } from '../../ui/prefabs/frames';
import { sprite } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';

export default popupFrame(
  'QrPayPopup',
  '扫码支付',
  [600, 680],
  sprite('qrCode', { at: [0, 20], size: [440, 440] }),
  text('hint', '请使用微信扫一扫支付', { at: [0, -256], fontSize: 28 }),
);
