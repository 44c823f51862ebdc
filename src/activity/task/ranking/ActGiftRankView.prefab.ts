import { RankMedals } from '../../../data/GameConst';
import { Label } from '../../../engine/components/Label';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../../engine/prefab';
import { HeroSpine } from '../../../hero/model/HeroSpine';
import { heroModel } from '../../../hero/model/heroModelPrefab';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { button, iconButton } from '../../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { fill } from '../../../ui/prefabs/layouts';
import { scrollList } from '../../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../../ui/prefabs/pictures';
import { left, outlined, right, text } from '../../../ui/prefabs/texts';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { actPage } from '../../view/actPage';
import { ActGiftRankItem } from './ActGiftRankItem';

const WIDTH = 680;
const PODIUM = 356;

const place = (name: string, medal: number, props: NodeProps): PrefabNode =>
  node(
    name,
    { size: [210, 340], ...props },
    comp(ActGiftRankItem, {
      num_lb: ref(`${name}Num`, Label),
      nameLb: ref(`${name}Name`, Label),
      button: ref(`${name}Btn`, ColorBtn),
      model: ref(`${name}Model`, HeroSpine),
    }),
    node(`${name}Ground`, { at: [0, -36], opacity: 160 }, picture('ui/common/standing_place')),
    heroModel(`${name}Model`, { at: [0, -32] }),
    node(
      `${name}Medal`,
      { at: [-74, 120], size: [56, 56] },
      comp(GameSprite, { source: RankMedals[medal], sizeMode: 'custom' }),
    ),
    outlined(`${name}Name`, '', { at: [0, -82], size: [200, 32], fontSize: 26 }),
    outlined(`${name}Num`, '', { at: [0, -108], size: [200, 28], fontSize: 22, color: GOLD }),
    button(`${name}Btn`, '赠 送', { at: [0, -146], size: [140, 52], fontSize: 24 }),
  );

const hero = node(
  'hero',
  { size: [WIDTH, 108] },
  plate('ui/common/row'),
  comp(ActGiftRankItem, {
    num_lb: ref('heroNum', Label),
    nameLb: ref('heroName', Label),
    button: ref('heroBtn', ColorBtn),
    icon: ref('heroIcon', GameSprite),
    rankNo: ref('heroRank', Label),
  }),
  outlined('heroRank', '', { at: [-290, 0], size: [70, 40], fontSize: 28 }),
  sprite('heroIcon', { at: [-204, 0], size: [84, 84] }),
  text('heroName', '', { ...left, at: [-140, 0], size: [190, 34], fontSize: 26 }),
  text('heroCaption', '收到赠礼', { ...right, at: [150, 20], fontSize: 20, color: MUTED }),
  text('heroNum', '', { ...right, at: [150, -14], fontSize: 28, color: GOLD }),
  button('heroBtn', '赠 送', { at: [246, 0], size: [150, 60], fontSize: 26 }),
);

const others = scrollList('list', { size: [WIDTH, 480] }, { type: 'vertical', spacingY: 8 }, hero, {
  itemClassName: 'ActGiftRankItem',
});
others.components.push(fill({ top: 250 + PODIUM, bottom: 4, centerX: 0 }));

export default actPage(
  'ActGiftRankView',
  'spring_flowers',
  node(
    'help',
    { size: [WIDTH, 60] },
    fill({ top: 30, centerX: 0 }),
    iconButton('helpBtn', 'ui/common/btn_help', { at: [294, 0] }),
  ),
  node(
    'podium',
    { size: [WIDTH, PODIUM] },
    fill({ top: 240, centerX: 0 }),
    node('ground', { size: [WIDTH, PODIUM] }, plate('ui/common/panel')),
    place('hero2', 2, { at: [-222, 0] }),
    place('hero3', 3, { at: [222, 0] }),
    place('hero1', 1, { at: [0, 0] }),
  ),
  others,
);
