import { ResPath } from '../../core/res/ResPath';
import { successWindow } from '../../hero/obtain/successPrefab';
import { attrRow } from '../../ui/common/attr/attrPrefabs';
import { layoutList } from '../../ui/prefabs/lists';
import { sprite } from '../../ui/prefabs/pictures';

const window = successWindow('ToyExchangeResultPopup', ResPath.spinePath('exchange_success'), {
  below: [
    layoutList(
      'attrs',
      { size: [480, 0] },
      { type: 'vertical', spacingY: 6 },
      attrRow('attr', { size: [480, 44], fontSize: 26 }),
    ),
  ],
});
window.children.push(sprite('picture', { at: [0, 130], size: [260, 260] }));

export default window;
