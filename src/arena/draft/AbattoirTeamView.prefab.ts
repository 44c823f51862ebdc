import { teamBoard, teamHeroCell } from '../../battle/formation/board/teamPrefabs';
import { node, type PrefabNode } from '../../engine/prefab';
import { button, iconButton, sideButton } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { panel, titleBar } from '../../ui/prefabs/frames';
import { fill, row } from '../../ui/prefabs/layouts';
import { scrollList } from '../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';

const SCALE = 0.62;
const FIELD = 560 * SCALE;
const WIDTH = 704;
/** From the top of the screen to the middle of the upper team. */
const FIRST = 100 + FIELD / 2;
const BETWEEN = 56;

/** Who fights there, on the left of the team. */
const side = (name: 'Left' | 'Right', ...team: PrefabNode[]): PrefabNode =>
  panel(
    `side${name}`,
    { size: [WIDTH, FIELD] },
    node('leaderFrame', { at: [-256, 88], size: [124, 124] }, plate('ui/common/cell_empty')),
    sprite(`teamLeaderIcon${name}`, { at: [-256, 88], size: [110, 110] }),
    outlined(`teamName${name}`, '', { at: [-256, 0], size: [176, 36], fontSize: 26 }),
    text(`lb_${name.toLowerCase()}Hp`, '', { at: [-256, -40], size: [176, 32], fontSize: 22 }),
    text(`lb_${name.toLowerCase()}FightCap`, '', { at: [-256, -76], size: [176, 32], fontSize: 22, color: GOLD }),
    ...team,
  );

const heroes = scrollList(
  'list_heros',
  { size: [684, 200] },
  { type: 'grid', spacingX: 8, spacingY: 4, paddingTop: 8 },
  teamHeroCell(),
  { itemClassName: 'TeamPosItem' },
);
heroes.components.push(fill());

export default node(
  'AbattoirTeamView',
  { size: [720, 1280] },
  fill(),
  node('floor', { size: [720, 1280], color: '#241712' }, fill(), plate('ui/common/white')),
  node('top', { size: [420, 76] }, fill({ top: 12 }), titleBar('世界争霸赛')),
  node(
    'upper',
    { size: [WIDTH, 0] },
    fill({ top: FIRST }),
    side(
      'Right',
      teamBoard('gp_enermyFormation', { at: [104, 10 - FIELD / 2] }, { locked: true }, { scale: SCALE, isEnemy: true }),
      node('gp_noEnemy', { at: [104, 0] }, outlined('noEnemyText', '???', { fontSize: 64, color: MUTED })),
    ),
  ),
  node(
    'middle',
    { size: [WIDTH, BETWEEN] },
    fill({ top: 100 + FIELD }),
    node('vs', { at: [-256, 0], scale: 0.5 }, picture('battle/ui/vs')),
    node(
      'autoFightGp',
      { at: [104, 0], size: [0, 40] },
      row(4),
      outlined('autoFightTime', '', { fontSize: 28, color: GOLD }),
      text('autoFightText', '后自动进入战斗', { fontSize: 24 }),
    ),
  ),
  node(
    'lower',
    { size: [WIDTH, 0] },
    fill({ top: FIRST + FIELD + BETWEEN }),
    side('Left', teamBoard('formation', { at: [104, 10 - FIELD / 2] }, {}, { scale: SCALE })),
  ),
  node(
    'listBox',
    { size: [WIDTH, 300] },
    fill({ left: 8, right: 8, top: 100 + 2 * FIELD + BETWEEN + 8, bottom: 112 }),
    node('listPlace', { size: [684, 200] }, fill({ left: 10, right: 10, top: 0, bottom: 34 }), heroes),
    node(
      'hint',
      { size: [WIDTH, 30] },
      fill({ bottom: 2 }),
      text('holdHint', '长按灵将头像可查看详情', { fontSize: 22, color: MUTED }),
    ),
  ),
  node(
    'foot',
    { size: [720, 96] },
    fill({ bottom: 10 }),
    iconButton('closeBtn', 'ui/common/btn_back', { at: [-300, 0] }),
    text('damageTips', '双方每回合伤害均会有所提升', {
      at: [-100, 0],
      size: [290, 60],
      fontSize: 20,
      color: MUTED,
      wrap: true,
    }),
    sideButton('setSkill', '出招设置', 'icon/skill', { at: [106, 0] }),
    node('setSkillBtnRed', { at: [136, 40] }, picture('ui/common/red_dot')),
    button('confirmBtn', '', { at: [250, 0] }),
  ),
);
