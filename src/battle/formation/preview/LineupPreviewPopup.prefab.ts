/*
 * Lays out the window that sets two teams against each other: the enemy on top, the own side at
 * the bottom, and between them either a picture or a target. Below follow a text, the rewards and
 * the buttons. The side helper builds both halves and puts its name before head, power and team,
 * which gives nodes such as enemyHead and ownTeam. LineupPreviewPopup finds its parts by these
 * names, so a renamed node has to be renamed there too.
 */
import { comp, node, type PrefabNode } from '../../../engine/prefab';
import { headIcon } from '../../../player/head/HeadIcon.prefab';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD, MUTED, PALE } from '../../../ui/prefabs/colors';
import { columnPopup, panel } from '../../../ui/prefabs/frames';
import { row } from '../../../ui/prefabs/layouts';
import { scrollList } from '../../../ui/prefabs/lists';
import { picture, sprite } from '../../../ui/prefabs/pictures';
import { left, outlined, text } from '../../../ui/prefabs/texts';
import { ImageRichText } from '../../../ui/widgets/ImageRichText';
import { teamBoard } from '../board/teamPrefabs';

const WIDTH = 690;
/**
 * This is 646, the width shared by the panels, the middle and the reward box. The description
 * wraps at it too.
 */
const INNER = WIDTH - 44;
const SCALE = 0.58;
/**
 * The board's 560 shrink to 324.8. Each side's panel adds 12 to that, and the board is shifted
 * down by half of it, 162.4. A scale of 0.6 would make it 336, so the two sides together would
 * grow by 22.4.
 */
const FIELD = 560 * SCALE;

/** Who fights for a side, on the left of its team. */
const side = (name: string, isEnemy: boolean): PrefabNode =>
  panel(
    `${name}Side`,
    { size: [INNER, FIELD + 12] },
    headIcon(
      `${name}Head`,
      { at: [-246, 40] },
      {},
      outlined('playerName', '', { at: [0, -78], size: [140, 34], fontSize: 24 }),
    ),
    node('powerIcon', { at: [-296, -84], scale: 0.6 }, picture('ui/common/attr_attack')),
    outlined(`${name}Power`, '', { at: [-274, -84], size: [120, 34], ...left, fontSize: 26, color: GOLD }),
    teamBoard(`${name}Team`, { at: [100, -FIELD / 2] }, { locked: true }, { scale: SCALE, isEnemy }),
  );

/** The two front rows face each other. */
export default columnPopup(
  'LineupPreviewPopup',
  '对阵',
  { width: WIDTH, spacing: 8 },
  side('enemy', true),
  node(
    'middle',
    { size: [INNER, 60] },
    sprite('targetImg', { size: [90, 60] }),
    node(
      'targetBox',
      { size: [0, 50] },
      row(8),
      text('targetCaption', '目标', { fontSize: 26, color: MUTED }),
      outlined('target', '', { fontSize: 32, color: GOLD }),
    ),
  ),
  side('own', false),
  node(
    'desc',
    { color: PALE },
    comp(ImageRichText, { fontSize: 24, lineHeight: 34, maxWidth: INNER, horizontalAlign: 'center' }),
  ),
  node(
    'rewardBox',
    { size: [INNER, 110] },
    text('rewardTitle', '', { at: [-290, 0], fontSize: 26, lineHeight: 34, color: MUTED }),
    scrollList(
      'rewards',
      { at: [40, 0], size: [540, 100] },
      { type: 'horizontal', spacingX: 12 },
      itemIcon('reward', { scale: 0.9 }, { touchEnabled: true }),
      { itemClassName: 'ItemIcon' },
    ),
  ),
  node(
    'buttons',
    { size: [0, 76] },
    row(32),
    button('teamBtn', '布 阵', { color: 'blue' }),
    button('fightBtn', '挑 战'),
  ),
);
