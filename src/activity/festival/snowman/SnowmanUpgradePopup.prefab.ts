import { Label } from '../../../engine/components/Label';
import { comp, node, ref } from '../../../engine/prefab';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { MUTED } from '../../../ui/prefabs/colors';
import { popupFrame } from '../../../ui/prefabs/frames';
import { scrollList } from '../../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../../ui/prefabs/pictures';
import { outlined, text } from '../../../ui/prefabs/texts';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { SnowmanUpgradeItem } from './SnowmanUpgradeItem';

const ROW = [544, 136] as const;
const [BEFORE, ARROW, AFTER, REWARD] = [-200, -110, -20, 180];

const upgrade = node(
  'upgrade',
  { size: ROW },
  comp(SnowmanUpgradeItem, {
    before: ref('before', GameSprite),
    beforeLb: ref('beforeLevel', Label),
    after: ref('after', GameSprite),
    afterLb: ref('afterLevel', Label),
    reward: ref('upgradeReward', ItemIcon),
    ground: ref('ground'),
  }),
  node('ground', { size: ROW }, plate('ui/common/row')),
  sprite('before', { at: [BEFORE, 12], size: [92, 92] }),
  outlined('beforeLevel', '', { at: [BEFORE, -48], fontSize: 24 }),
  node('arrow', { at: [ARROW, 0] }, picture('ui/common/arrow_right')),
  sprite('after', { at: [AFTER, 12], size: [92, 92] }),
  outlined('afterLevel', '', { at: [AFTER, -48], fontSize: 24 }),
  itemIcon('upgradeReward', { at: [REWARD, 0] }, { touchEnabled: true }),
);

export default popupFrame(
  'SnowmanUpgradePopup',
  '升级奖励',
  [600, 810],
  scrollList('list', { at: [0, -4], size: [ROW[0], 700] }, { type: 'vertical', spacingY: 4 }, upgrade, {
    itemClassName: 'SnowmanUpgradeItem',
    emptyTip: ref('emptyTip'),
  }),
  text('emptyTip', '本雪场没有升级奖励', { fontSize: 26, color: MUTED, active: false }),
);
