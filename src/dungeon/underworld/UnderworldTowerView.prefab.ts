import { ResPath } from '../../core/res/ResPath';
import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { HeroSpine } from '../../hero/model/HeroSpine';
import { heroModel } from '../../hero/model/heroModelPrefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { button, iconButton, sideButton } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { background, titleBar } from '../../ui/prefabs/frames';
import { fill } from '../../ui/prefabs/layouts';
import { scrollList } from '../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { UnderworldFloorCell } from './UnderworldFloorCell';

const FIGURE = 0.8;

const floorCell = node(
  'floor',
  { size: [720, 260] },
  comp(UnderworldFloorCell, {
    ledge: ref('ledge', GameSprite),
    line: ref('line'),
    level: ref('level', GameLabel),
    enemy: ref('enemy', HeroSpine),
    mark: ref('mark'),
    reward: ref('reward', ItemIcon),
  }),
  node('ledge', comp(GameSprite)),
  node('line', { size: [300, 20] }, picture('ui/common/divider')),
  outlined('level', '', { fontSize: 34, color: GOLD }),
  heroModel('enemy', { scale: FIGURE }),
  node(
    'mark',
    node(
      'light',
      { scale: 0.55 },
      comp(SpinePlayer, { source: ResPath.effectPath('circle_gold'), defaultAction: 'idle1' }),
    ),
    itemIcon('reward', { at: [0, 35], scale: 0.5 }),
  ),
);

const floors = scrollList(
  'floors',
  { size: [720, 1280] },
  { type: 'vertical', paddingTop: 420, paddingBottom: 460 },
  floorCell,
  { itemClassName: 'UnderworldFloorCell' },
);
floors.components.push(fill());

const leaders = [1, 2, 3].flatMap((rank): PrefabNode[] => [
  node(`medal${rank}`, { at: [-96, 74 - 37 * rank], scale: 0.5 }, picture(`ui/common/rank_${rank}`)),
  text(`leader${rank}`, '', { at: [-72, 74 - 37 * rank], size: [178, 30], fontSize: 22, ...left }),
]);

export default node(
  'UnderworldTowerView',
  { size: [720, 1280] },
  fill(),
  background('ui/bg/bg_cavern_underworld'),
  floors,
  heroModel('figure', { scale: FIGURE, zIndex: 20_000 }),
  node(
    'head',
    { size: [720, 240] },
    fill({ top: 18, centerX: 0 }),
    titleBar('勇闯冥府', { at: [0, 82] }),
    iconButton('helpBtn', 'ui/common/btn_help', { at: [310, 82] }),
    node('leaders', { at: [-224, -40], size: [240, 132] }, plate('ui/common/shade'), ...leaders),
    node(
      'goalBtn',
      { at: [284, -40], size: [120, 132] },
      plate('ui/common/shade'),
      comp(ColorBtn),
      sprite('goalIcon', { at: [0, 16], size: [80, 80] }),
      outlined('goalText', '', { at: [0, -44], size: [112, 30], fontSize: 24, color: GOLD }),
    ),
  ),
  node(
    'foot',
    { size: [720, 130] },
    fill({ bottom: 10, centerX: 0 }),
    iconButton('closeBtn', 'ui/common/btn_back', { at: [-300, 0] }),
    button('challengeBtn', '挑 战', { size: [260, 88], fontSize: 34 }),
    sideButton('rank', '排行', 'ui/main/btn_crown', { at: [200, 0] }),
    sideButton('daily', '每日奖励', 'ui/main/btn_gift', { at: [294, 0] }),
  ),
);
