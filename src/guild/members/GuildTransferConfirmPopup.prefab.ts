import { dialogButtons, dialogFrame } from '../../ui/common/dialog/dialogFrame';
import { INK } from '../../ui/prefabs/colors';
import { text } from '../../ui/prefabs/texts';

export default dialogFrame(
  'GuildTransferConfirmPopup',
  '转让掌门',
  560,
  text('tipLb', '', { size: [460, 42], overflow: 'resizeHeight', fontSize: 28, color: INK }),
  dialogButtons(),
);
