import { node } from '../../engine/prefab';
import { dialogFrame } from '../../ui/common/dialog/dialogFrame';
import { button } from '../../ui/prefabs/buttons';
import { INK } from '../../ui/prefabs/colors';
import { row } from '../../ui/prefabs/layouts';
import { text } from '../../ui/prefabs/texts';

export default dialogFrame(
  'RecordSharePopup',
  '录屏完成',
  520,
  text('message', '精彩瞬间已录制，分享给好友吧！', { fontSize: 28, color: INK }),
  node(
    'buttons',
    { size: [0, 72] },
    row(32),
    button('discardBtn', '放弃'),
    button('shareBtn', '分享', { color: 'green' }),
  ),
);
