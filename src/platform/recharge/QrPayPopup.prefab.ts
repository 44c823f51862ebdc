import { comp, node } from '../../engine/prefab';
import { popupFrame } from '../../ui/prefabs/frames';
import { text } from '../../ui/prefabs/texts';
import { GameSprite } from '../../ui/widgets/GameSprite';

export default popupFrame(
  'QrPayPopup',
  '扫码支付',
  [600, 680],
  node('qrCode', { at: [0, 20], size: [440, 440] }, comp(GameSprite, { sizeMode: 'custom' })),
  text('hint', '请使用微信扫一扫支付', { at: [0, -256], fontSize: 28 }),
);
