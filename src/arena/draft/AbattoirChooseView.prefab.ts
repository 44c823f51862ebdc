import { ResPath } from '../../core/res/ResPath';
import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { HeroSpine } from '../../hero/model/HeroSpine';
import { heroModel } from '../../hero/model/heroModelPrefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { StarBar } from '../../ui/common/item/StarBar';
import { starRow } from '../../ui/common/item/StarBar.prefab';
import { button, iconButton } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { background, panel } from '../../ui/prefabs/frames';
import { fill, row } from '../../ui/prefabs/layouts';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { AbattoirHeroItem } from './AbattoirHeroItem';

const [WIDTH, HEIGHT] = [220, 500];

const card = (index: number): PrefabNode => {
  const name = `hero${index}`;
  return panel(
    name,
    { at: [(index - 2) * (WIDTH + 12), 40], size: [WIDTH, HEIGHT] },
    comp(AbattoirHeroItem, {
      model: ref(`${name}Model`, HeroSpine),
      classIcon: ref(`${name}Class`, GameSprite),
      nameLabel: ref(`${name}Name`, GameLabel),
      levelLabel: ref(`${name}Level`, GameLabel),
      stars: ref(`${name}Stars`, StarBar),
      detailBtn: ref(`${name}Detail`, ColorBtn),
      touchNode: ref(`${name}Touch`),
    }),
    node('figure', { at: [0, -70], scale: 1.1 }, heroModel(`${name}Model`)),
    sprite(`${name}Class`, { at: [-78, 214], size: [48, 48] }),
    outlined(`${name}Level`, '', { at: [30, 214], size: [120, 40], fontSize: 26 }),
    starRow(`${name}Stars`, { at: [0, -104], scale: 0.7 }),
    outlined(`${name}Name`, '', { at: [0, -146], size: [WIDTH - 16, 44], fontSize: 32 }),
    node(`${name}Touch`, { size: [WIDTH, HEIGHT] }),
    button(`${name}Detail`, '详 情', { at: [0, -206], size: [150, 60], fontSize: 24, color: 'blue' }),
  );
};

export default node(
  'AbattoirChooseView',
  { size: [720, 1280] },
  fill(),
  background('ui/bg/bg_arena_night'),
  node('headline', { at: [0, 420] }, outlined('caption', '选择一名灵将进入卡组', { fontSize: 40, color: GOLD })),
  card(1),
  card(2),
  card(3),
  node('chooseEffect', { size: [WIDTH + 16, HEIGHT + 16] }, plate('ui/common/frame_selected')),
  node(
    'confirmEffect',
    { scale: 2 },
    comp(SpinePlayer, { source: ResPath.effectPath('summon_gold'), defaultAction: 'ui_yxxs' }),
  ),
  node(
    'buttons',
    { at: [0, -330], size: [0, 80] },
    row(40),
    button('refreshBtn', '免费刷新', { size: [230, 76] }),
    button('confirmBtn', '确认选择', { size: [230, 76], color: 'green' }),
  ),
  node(
    'rerolls',
    { at: [-135, -396], size: [0, 40] },
    row(0),
    text('refreshTimeCaption', '次数：', { fontSize: 24, color: MUTED }),
    text('refreshTimeTxt', '', { fontSize: 24 }),
  ),
  node('back', { size: [88, 88] }, fill({ left: 16, bottom: 18 }), iconButton('closeBtn', 'ui/common/btn_back')),
);
