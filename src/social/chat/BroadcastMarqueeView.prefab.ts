import { Mask } from '../../engine/components/Mask';
import { comp, node } from '../../engine/prefab';
import { fill } from '../../ui/prefabs/layouts';
import { plate } from '../../ui/prefabs/pictures';
import { ImageRichText } from '../../ui/widgets/ImageRichText';

export default node(
  'chat_broadcast_msg_view',
  { size: [720, 1280] },
  fill(),
  node(
    'bg',
    { size: [720, 46], scale: [0, 1] },
    plate('chat/ui/common_img_xinxidi'),
    fill({ top: 96 }),
    node(
      'broadcast_msg',
      { size: [690, 46] },
      comp(Mask),
      node('rich_txt', { anchor: [0, 0.5] }, comp(ImageRichText, { fontSize: 24, lineHeight: 40 })),
    ),
  ),
);
