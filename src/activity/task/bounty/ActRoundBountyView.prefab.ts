import { Label } from '../../../engine/components/Label';
import { comp, node, ref } from '../../../engine/prefab';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD } from '../../../ui/prefabs/colors';
import { layoutList } from '../../../ui/prefabs/lists';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { spine } from '../../../ui/prefabs/spine';
import { outlined, text } from '../../../ui/prefabs/texts';
import { ActRoundRewardItem } from './ActRoundRewardItem';
import { bountyPage } from './bountyPage';

const THING = [196, 164] as const;

const thing = node(
  'thing',
  { size: THING },
  plate('ui/common/row'),
  comp(ActRoundRewardItem, { icon: ref('thingIcon', ItemIcon), nameLabel: ref('thingName', Label) }),
  itemIcon('thingIcon', { at: [0, 18] }, { touchEnabled: true }),
  text('thingName', '', { at: [0, -60], size: [180, 30], fontSize: 24 }),
);

const goBtn = button('btn_go', '', { at: [0, -358], size: [260, 80] });
goBtn.children.push(node('goDot', { at: [118, 30] }, picture('ui/common/red_dot')));

export default bountyPage(
  'ActRoundBountyView',
  'bounty_dawn',
  [spine('chest', 'chest_gold', { at: [0, 80], scale: 1.3 })],
  outlined('rewardTitle', '每档奖励', { at: [0, -128], fontSize: 24, color: GOLD }),
  layoutList('itemList', { at: [0, -232] }, { type: 'horizontal', spacingX: 16 }, thing),
  goBtn,
);
