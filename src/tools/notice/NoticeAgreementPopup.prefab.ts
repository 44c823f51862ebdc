import { RichText } from '../../engine/components/RichText';
import { comp, node, ref } from '../../engine/prefab';
import { NoticeRowItem } from '../../ui/common/dialog/NoticeRowItem';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { button } from '../../ui/prefabs/buttons';
import { MUTED, PALE } from '../../ui/prefabs/colors';
import { titleBar } from '../../ui/prefabs/frames';
import { column, fill, row } from '../../ui/prefabs/layouts';
import { scrollColumn } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';

const WIDTH = 540;
const HEIGHT = 880;

const paragraph = node(
  'row',
  { size: [WIDTH, 0] },
  column(),
  comp(NoticeRowItem, { item: ref('paragraph', RichText) }),
  node('paragraph', { color: PALE }, comp(RichText, { fontSize: 22, lineHeight: 34, maxWidth: WIDTH })),
);

// The window sets its height.
const list = scrollColumn('list', { at: [0, HEIGHT / 2 - 62], size: [WIDTH + 20, 750], spacing: 0 }, paragraph);
list.anchor = [0.5, 1];
list.components.push(comp(LayoutListView, { itemComponentName: 'NoticeRowItem' }));
list.children[0]!.components.push(fill());

export default node(
  'NoticeAgreementPopup',
  { size: [640, HEIGHT] },
  plate('ui/common/popup'),
  titleBar('', { at: [0, HEIGHT / 2 - 4] }),
  list,
  node(
    'buttons',
    { at: [0, 76 - HEIGHT / 2], size: [0, 72] },
    row(40),
    button('refuseBtn', '拒绝', { color: 'grey' }),
    button('acceptBtn', '同意', { color: 'green' }),
  ),
  text('closeHint', '点击窗口外关闭', { at: [0, 38 - HEIGHT / 2], fontSize: 22, color: MUTED }),
);
