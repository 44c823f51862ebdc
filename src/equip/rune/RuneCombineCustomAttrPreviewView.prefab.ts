import { InputBlocker } from '../../engine/components/InputBlocker';
import { Layout } from '../../engine/components/Layout';
import { RichText } from '../../engine/components/RichText';
import { comp, node } from '../../engine/prefab';
import { FAINT } from '../../ui/common/dialog/dialogFrame';
import { INK } from '../../ui/prefabs/colors';
import { fill } from '../../ui/prefabs/layouts';
import { plate } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';

export default node(
  'RuneCombineCustomAttrPreviewView',
  { size: [720, 1280] },
  fill(),
  node(
    'panel',
    { size: [400, 0] },
    plate('ui/common/popup_light'),
    comp(InputBlocker),
    comp(Layout, { type: 'vertical', resizeMode: 'container', spacingY: 14, paddingTop: 32, paddingBottom: 32 }),
    text('title', '【自选属性】', { fontSize: 26, color: INK }),
    node('attrs', comp(RichText, { fontSize: 26, lineHeight: 38, maxWidth: 340, horizontalAlign: 'center' })),
    text('hint', '合成时可选择其中一种', { fontSize: 22, color: FAINT }),
  ),
);
