import { comp, node } from '../../engine/prefab';
import { button } from '../../ui/prefabs/buttons';
import { PALE } from '../../ui/prefabs/colors';
import { ImageRichText } from '../../ui/widgets/ImageRichText';
import { noticeFrame } from './noticeFrame';

export default noticeFrame(
  'ServerOpenNotice',
  '开服公告',
  [560, 330],
  node(
    'text',
    { at: [0, 40], color: PALE },
    comp(ImageRichText, { fontSize: 28, lineHeight: 42, maxWidth: 460, horizontalAlign: 'center' }),
  ),
  button('retryBtn', '重试', { at: [0, -88] }),
);
