import { SkeletonData } from '../../../engine/assets/SkeletonData';
import { SpriteFrame } from '../../../engine/assets/SpriteFrame';
import { InputBlocker } from '../../../engine/components/InputBlocker';
import { Sprite } from '../../../engine/components/Sprite';
import { asset, comp, type NodeProps, node, type PrefabNode, ref } from '../../../engine/prefab';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { boardGrid } from '../../../ui/prefabs/boardGrid';
import { sideButton } from '../../../ui/prefabs/buttons';
import { GOLD } from '../../../ui/prefabs/colors';
import { landscape, panel } from '../../../ui/prefabs/frames';
import { fill, row } from '../../../ui/prefabs/layouts';
import { picture, plate, sprite } from '../../../ui/prefabs/pictures';
import { left, outlined, right } from '../../../ui/prefabs/texts';
import { Bobbing } from '../../../ui/widgets/Bobbing';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { ChapterMapCell } from './ChapterMapCell';
import { luckIcons } from './chapterLooks';
import { ROWS, SIDE } from './mapPlaces';

/** Its skeleton comes with the page, and so is there for the first step. */
const effect = (name: string, path: string, props: NodeProps, timeScale = 1, ...parts: PrefabNode[]): PrefabNode =>
  node(
    name,
    { ...props, active: false },
    comp(SpinePlayer, { data: asset(SkeletonData, `effect/${path}/${path}`), timeScale }),
    ...parts,
  );

const cell = node(
  'place',
  { size: [128, 112] },
  comp(ScaleButton),
  comp(ChapterMapCell, {
    stone: ref('stone', GameSprite),
    things: ref('things'),
    backing: ref('backing', GameSprite),
    chest: ref('chest', SpinePlayer),
    icon: ref('icon', GameSprite),
    count: ref('count', GameLabel),
    arrow: ref('arrow'),
  }),
  sprite('stone', { at: [0, -12], size: [132, 110] }),
  node(
    'things',
    sprite('backing', { at: [0, 40], size: [110, 110] }),
    node('chest', { at: [0, -4], scale: 0.3 }, comp(SpinePlayer, { defaultAction: 'idle' })),
    sprite('icon', { at: [0, 40], size: [64, 64] }),
    outlined('count', '', { at: [0, 14], fontSize: 22 }),
  ),
  node('arrow', { at: [0, 100] }, comp(Bobbing), picture('ui/common/arrow_down')),
);

/** Over floors that nobody knows yet. */
const cloud = (i: number) =>
  node(
    `cloud${i}`,
    { size: [300, 150], opacity: 150 },
    comp(Sprite, { frame: asset(SpriteFrame, 'ui/common/flare_white'), sizeMode: 'custom' }),
  );

const luck = (name: string, icon: string, x: number) =>
  node(
    `${name}Luck`,
    { at: [x, 52], size: [320, 56] },
    plate('ui/common/shade'),
    node(`${name}Icon`, { at: [-126, 0], size: [50, 50] }, comp(GameSprite, { source: icon, sizeMode: 'custom' })),
    outlined(`${name}Text`, '', { at: [-88, 0], fontSize: 26, color: GOLD, ...left }),
  );

export default node(
  'ActChapterShopView',
  { size: [720, 1076] },
  fill(),
  landscape('ground'),
  node('light1', { at: [-240, 330], scale: 1.4, opacity: 120 }, comp(SpinePlayer)),
  node('light2', { at: [240, 330], scale: 1.4, opacity: 120 }, comp(SpinePlayer)),
  node(
    'map',
    { at: [0, 110] },
    boardGrid('places', { columns: 2 * SIDE + 1, rows: ROWS, step: [137, 128], at: [0, 20] }, cell),
    ...[0, 1, 2, 3].map(cloud),
    sprite('marker', { size: [68, 68] }),
    effect('step', 'step_burst_gold', { scale: 0.7 }),
    effect('unpack', 'gift_pillar_gold', { scale: 0.7 }),
    effect('doubled', 'double_burst_purple', {}, 2, outlined('doubledText', '奖励翻倍', { fontSize: 48, color: GOLD })),
  ),
  node(
    'chapterEnd',
    { at: [0, 160], active: false },
    node(
      'endBtn',
      { at: [0, 176], size: [220, 200] },
      comp(ColorBtn),
      node(
        'endGate',
        { scale: 0.5 },
        comp(SpinePlayer, { data: asset(SkeletonData, 'spine/chapter_gate/chapter_gate') }),
      ),
      outlined('nextText', '下一层', { fontSize: 34, color: GOLD }),
    ),
    node('endArrow', { at: [0, 250] }, comp(Bobbing), picture('ui/common/arrow_down')),
  ),
  panel(
    'top',
    { size: [720, 84] },
    fill({ top: 0 }),
    node('title', { at: [-336, 0], anchor: [0, 0.5], scale: 0.6 }, comp(GameSprite)),
    outlined('floorText', '', { at: [336, 0], fontSize: 32, color: GOLD, ...right }),
  ),
  panel(
    'controls',
    { size: [720, 190] },
    fill({ bottom: 0 }),
    luck('double', luckIcons.double, -172),
    luck('discount', luckIcons.discount, 172),
    sideButton('rewards', '奖励', 'ui/icon/gift', { at: [-292, -36] }),
    sideButton('help', '说明', 'ui/icon/info', { at: [-196, -36] }),
    node(
      'cost',
      { at: [20, -36], size: [0, 40] },
      row(6),
      outlined('costText', '本章每次行动消耗:', { fontSize: 24 }),
      sprite('costIcon', { size: [40, 40] }),
      outlined('costNum', '', { fontSize: 28, color: GOLD }),
    ),
    sideButton('market', '集市', 'ui/icon/shop', { at: [292, -36] }),
  ),
  sprite('flying', { size: [80, 80], active: false }),
  node(
    'nextChapter',
    { active: false },
    node(
      'nextGate',
      { scale: 1.8 },
      comp(SpinePlayer, { data: asset(SkeletonData, 'spine/chapter_gate/chapter_gate') }),
    ),
  ),
  node('cover', { size: [720, 1076], active: false }, fill(), comp(InputBlocker)),
);
