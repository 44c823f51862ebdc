import { teamBoard, teamHeroCell } from '../../battle/formation/board/teamPrefabs';
import { InputBlocker } from '../../engine/components/InputBlocker';
import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { classTabs } from '../../ui/common/tab/classTabsPrefab';
import { button, iconButton } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { panel, titleBar } from '../../ui/prefabs/frames';
import { fill, row } from '../../ui/prefabs/layouts';
import { scrollList } from '../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { HERO_PANEL } from './TributeOccupyView';

const SCALE = 0.62;
const FIELD = 560 * SCALE;
const WIDTH = 704;

/** A team, and on its left what there is to say of it: a `TeamFacts`. */
const teamSide = (name: string, top: number, ...team: PrefabNode[]): PrefabNode =>
  node(
    `${name}Place`,
    { size: [WIDTH, 0] },
    fill({ top: top + FIELD / 2 }),
    panel(
      name,
      { size: [WIDTH, FIELD] },
      node('leaderFrame', { at: [-256, 88], size: [124, 124] }, plate('ui/common/cell_empty')),
      sprite('tribute', { at: [-256, 88], size: [88, 88] }),
      itemIcon('leader', { at: [-256, 88] }, { showNum: false }),
      outlined('leaderName', '', { at: [-256, 4], size: [176, 36], fontSize: 26 }),
      node(
        'lifeBox',
        { at: [-256, -38], size: [0, 36] },
        row(4),
        node('lifeIcon', { scale: 0.5 }, picture('ui/common/attr_life')),
        text('life', '', { fontSize: 22 }),
      ),
      text('power', '', { at: [-256, -78], size: [176, 32], fontSize: 22, color: GOLD }),
      ...team,
    ),
  );

const heroes = scrollList(
  'heroes',
  { size: [660, 220] },
  { type: 'grid', spacingX: 4, spacingY: 4, paddingTop: 8 },
  teamHeroCell(),
  { itemClassName: 'TeamPosItem', emptyTip: ref('emptyTip') },
);
heroes.components.push(fill());

const team = { at: [104, 10 - FIELD / 2] } as const;

export default node(
  'TributeOccupyView',
  { size: [720, 1280] },
  fill(),
  node('floor', { size: [720, 1280], color: '#241712' }, fill(), plate('ui/common/white')),
  node(
    'top',
    { size: [420, 76] },
    fill({ top: 12 }),
    titleBar(''),
    sprite('titleImg', { at: [-232, 4], size: [64, 64] }),
  ),
  teamSide(
    'enemySide',
    96,
    teamBoard('enemies', team, { locked: true }, { scale: SCALE, isEnemy: true }),
    node('gp_free', { at: [104, 0] }, outlined('freeText', '无人占领', { fontSize: 44, color: MUTED })),
  ),
  teamSide('ownSide', 104 + FIELD, teamBoard('board', team, {}, { scale: SCALE })),
  node(
    'heroPanel',
    { size: [720, 360] },
    fill({ left: 0, right: 0, top: HERO_PANEL.low, bottom: 0 }),
    plate('ui/common/window'),
    comp(InputBlocker),
    node(
      'tabs',
      { size: [660, 76] },
      fill({ top: 18 }),
      classTabs('classes', { at: [-62, 0], scale: 0.84 }),
      node(
        'btn_expand',
        { at: [268, 0], size: [116, 60] },
        ...button('expandLook', '', { size: [116, 60], color: 'blue' }).components,
        outlined('label', '', { at: [-14, 2], size: [72, 40], fontSize: 22 }),
        node('Jts', { at: [38, 2], scale: 0.5 }, picture('ui/common/arrow_up')),
        node('Jtx', { at: [38, 2], scale: 0.5 }, picture('ui/common/arrow_down')),
      ),
    ),
    node(
      'listPlace',
      { size: [660, 220] },
      fill({ top: 98, bottom: 112 }),
      heroes,
      text('emptyTip', '没有可以防守的灵将', { fontSize: 26, color: MUTED }),
    ),
  ),
  node(
    'foot',
    { size: [720, 96] },
    fill({ bottom: 10 }),
    iconButton('closeBtn', 'ui/common/btn_back', { at: [-300, 0] }),
    button('btn_fight', '', { at: [40, 0], size: [240, 76] }),
  ),
);
