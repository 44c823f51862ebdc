import { comp, node, ref } from '../../engine/prefab';
import { MUTED } from '../../ui/prefabs/colors';
import { scrollList } from '../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { SummonerSkinItem } from './SummonerSkinItem';
import { wardrobe } from './wardrobePrefab';

const CARD = [180, 318] as const;
const [WIDTH, HEIGHT] = CARD;

const card = node(
  'skin',
  { size: CARD },
  comp(SummonerSkinItem, {
    itemBg: ref('cardBg', GameSprite),
    icon: ref('cardFigure', GameSprite),
    nameLabel: ref('cardName', GameLabel),
    gradeLabel: ref('cardGrade', GameLabel),
    wornMark: ref('cardWorn'),
    selectMark: ref('cardSelected'),
    redImg: ref('cardRed'),
  }),
  node('cardBg', { size: CARD }, comp(GameSprite, { type: 'sliced', sizeMode: 'custom' })),
  sprite('cardFigure', { at: [0, 18], size: [164, 246] }),
  outlined('cardName', '', { at: [0, 26 - HEIGHT / 2], size: [WIDTH - 16, 36], fontSize: 24 }),
  outlined('cardGrade', '', { at: [0, 58 - HEIGHT / 2], fontSize: 20 }),
  node(
    'cardWorn',
    { at: [0, HEIGHT / 2 - 26], size: [90, 32] },
    plate('ui/common/shade'),
    outlined('cardWornText', '穿戴中', { fontSize: 22, color: '#9dff6a' }),
  ),
  node('cardSelected', { size: [WIDTH + 6, HEIGHT + 6] }, plate('ui/common/selection')),
  node('cardRed', { at: [WIDTH / 2 - 18, HEIGHT / 2 - 14] }, picture('ui/common/red_dot')),
);

export default wardrobe('SummonerSkinPanel', 'ui/bg/bg_autumn_hall', [
  scrollList('choices', { at: [0, 66], size: [680, 330] }, { type: 'horizontal', spacingX: 8, paddingLeft: 6 }, card, {
    itemClassName: 'SummonerSkinItem',
  }),
  node('tips_1', { at: [330, 66], scale: 0.8 }, picture('ui/common/arrow_right')),
  text('hint', '所有激活的时装属性将累加', { at: [0, -120], fontSize: 22, color: MUTED }),
]);
