import { RichText } from '../../engine/components/RichText';
import { comp, node } from '../../engine/prefab';
import { FAINT } from '../../ui/common/dialog/dialogFrame';
import { INK } from '../../ui/prefabs/colors';
import { noteFrame } from '../../ui/prefabs/frames';
import { text } from '../../ui/prefabs/texts';

export default noteFrame(
  'RuneCombineCustomAttrPreviewView',
  { width: 400, spacing: 14, light: true },
  text('title', '【自选属性】', { fontSize: 26, color: INK }),
  node('attrs', comp(RichText, { fontSize: 26, lineHeight: 38, maxWidth: 340, horizontalAlign: 'center' })),
  text('hint', '合成时可选择其中一种', { fontSize: 22, color: FAINT }),
);
