import { button } from '../../../ui/prefabs/buttons';
import { sprite } from '../../../ui/prefabs/pictures';
import { actListPopup } from '../../view/actListPage';

const itemBtn = button('itemBtn', '奖品', { at: [-200, -474], size: [180, 64], fontSize: 26, color: 'blue' });
itemBtn.children.push(sprite('icon', { at: [-56, 2], size: [52, 52] }));

export default actListPopup(
  'ActRoundTaskPopup',
  undefined,
  itemBtn,
  button('previewBtn', '下轮预览', { at: [200, -474], size: [180, 64], fontSize: 26, color: 'blue' }),
);
