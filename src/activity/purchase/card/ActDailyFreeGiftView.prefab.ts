import { comp, node } from '../../../engine/prefab';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { GOLD } from '../../../ui/prefabs/colors';
import { fill } from '../../../ui/prefabs/layouts';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { outlined } from '../../../ui/prefabs/texts';
import { actListPage } from '../../view/actListPage';
import { BANNER_SIZE } from '../../view/actPage';

const page = actListPage('ActDailyFreeGiftView', 'free_gift_meadow');
page.children.push(
  node(
    'freeGift',
    { size: BANNER_SIZE },
    fill({ top: 10 }),
    node(
      'freeBtn',
      { at: [226, 0], size: [190, 190] },
      comp(ColorBtn),
      node('dueMark', { at: [0, 14], scale: 1.3 }, picture('item/chest_gold')),
      node(
        'claimedMark',
        { at: [0, 14] },
        node('claimedChest', { scale: 1.3 }, picture('item/open_chest')),
        node('got', picture('ui/common/got')),
      ),
      outlined('freeCaption', '每日免费', { at: [0, -70], fontSize: 26, color: GOLD }),
    ),
    node(
      'freeDays',
      { at: [-168, -84], size: [264, 40] },
      plate('ui/common/shade'),
      outlined('freeDaysText', '', { fontSize: 24 }),
    ),
  ),
);

export default page;
