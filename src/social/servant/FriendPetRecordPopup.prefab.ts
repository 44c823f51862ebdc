import { comp, node, ref } from '../../engine/prefab';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { MUTED } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { scrollColumn } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';
import { ImageRichText } from '../../ui/widgets/ImageRichText';
import { FriendPetRecordItem } from './FriendPetRecordItem';

const WIDTH = 560;

const line = node(
  'recordTxt',
  { size: [WIDTH, 40] },
  comp(ImageRichText, { fontSize: 24, lineHeight: 38, maxWidth: WIDTH }),
  comp(FriendPetRecordItem, { recordTxt: ref('recordTxt', ImageRichText) }),
);

const list = scrollColumn('recordList', { at: [0, -14], size: [WIDTH + 24, 740], spacing: 14 }, line);
list.components.push(
  comp(LayoutListView, { itemComponentName: 'FriendPetRecordItem', buildPerBatch: 12, emptyNode: ref('emptyTip') }),
);

export default popupFrame(
  'FriendPetRecordPopup',
  '记录信息',
  [660, 880],
  node('sheet', { at: [0, -14], size: [WIDTH + 48, 772] }, plate('ui/common/row_light')),
  list,
  text('emptyTip', '什么都没有哦', { fontSize: 26, color: MUTED }),
);
