/*
 * Lays out one dialog for luck and for rewards alike: it holds both the luck picture on its flare
 * and the item grid, and the popup decides at each refresh what they show.
 */
import { node } from '../../../engine/prefab';
import { dialogFrame, dialogText } from '../../../ui/common/dialog/dialogFrame';
import { itemGrid } from '../../../ui/common/item/itemPrefabs';
import { button } from '../../../ui/prefabs/buttons';
import { picture, sprite } from '../../../ui/prefabs/pictures';

export default dialogFrame(
  'ChapterLuckyPopup',
  '幸运事件',
  600,
  node(
    'luck',
    { size: [200, 170] },
    node('luckLight', { scale: 1.3 }, picture('ui/common/flare_gold')),
    sprite('luckIcon', { size: [120, 120] }),
  ),
  { ...dialogText('text'), color: '#783831' },
  itemGrid('rewards'),
  button('okBtn', '确定', { color: 'green' }),
);
