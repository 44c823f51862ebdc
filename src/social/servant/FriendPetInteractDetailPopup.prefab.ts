import { Mask } from '../../engine/components/Mask';
import { comp, node } from '../../engine/prefab';
import { MUTED } from '../../ui/prefabs/colors';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';
import { ImageRichText } from '../../ui/widgets/ImageRichText';

const WIDTH = 680;

export default node(
  'FriendPetInteractDetailPopup',
  { size: [WIDTH, 560] },
  plate('ui/common/popup'),
  node(
    'scene',
    { at: [0, 82], size: [WIDTH - 36, 360] },
    comp(Mask),
    node('land', { at: [0, 200] }, picture('ui/bg/bg_spring')),
    sprite('interactImg', { size: [220, 220] }),
  ),
  node('interactTips', { at: [0, -172] }, comp(ImageRichText, { fontSize: 24, lineHeight: 38 })),
  text('hint', '点击空白区域关闭', { at: [0, -246], fontSize: 22, color: MUTED }),
);
