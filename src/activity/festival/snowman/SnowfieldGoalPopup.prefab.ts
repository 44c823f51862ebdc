import { Label } from '../../../engine/components/Label';
import { RichText } from '../../../engine/components/RichText';
import { comp, node, ref } from '../../../engine/prefab';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { RewardStrip } from '../../../ui/common/rank/RewardStrip';
import { rewardStrip } from '../../../ui/common/rank/rankPrefabs';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD, PALE } from '../../../ui/prefabs/colors';
import { scrollList } from '../../../ui/prefabs/lists';
import { plate, sprite } from '../../../ui/prefabs/pictures';
import { left, outlined, text } from '../../../ui/prefabs/texts';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { actPopup } from '../../view/actPage';
import { SnowfieldGoalItem } from './SnowfieldGoalItem';

const ROW = [624, 158] as const;

const goal = node(
  'goal',
  { size: ROW },
  plate('ui/common/row'),
  comp(SnowfieldGoalItem, {
    btn: ref('goalBtn', ColorBtn),
    titleLb: ref('goalTitle', Label),
    rewards: ref('goalRewards', RewardStrip),
    picture: ref('goalPicture', GameSprite),
    levelLb: ref('goalLevel', Label),
  }),
  sprite('goalPicture', { at: [-240, 14], size: [100, 100] }),
  outlined('goalLevel', '', { at: [-240, -54], fontSize: 24 }),
  text('goalTitle', '', { at: [-170, 52], size: [320, 34], fontSize: 26, color: GOLD, ...left }),
  rewardStrip('goalRewards', { at: [-170, -22], size: [300, 96] }),
  button('goalBtn', '', { at: [220, 0], size: [150, 64], fontSize: 26 }),
);

export default actPopup(
  'SnowfieldGoalPopup',
  '雪场达标',
  'snow_village',
  [680, 960],
  sprite('bestPicture', { at: [-210, 336], size: [150, 150] }),
  node('best', { at: [60, 330], size: [360, 104] }, plate('ui/common/shade')),
  node('bestText', { at: [60, 350], color: PALE }, comp(RichText, { fontSize: 28 })),
  outlined('lb_time', '', { at: [60, 308], fontSize: 24 }),
  scrollList('list', { at: [0, -112], size: [ROW[0], 680] }, { type: 'vertical', spacingY: 8 }, goal, {
    itemClassName: 'SnowfieldGoalItem',
  }),
);
