/*
 * Lays out the window about the guild's division: a scene with two castles and the division's
 * name, then lines for the phase and the countdown, then the conditions or a panel for quiet
 * times. The pieces are stacked in one column, and the window's class decides which of the lower
 * ones are active.
 */
import { node } from '../../engine/prefab';
import { button, iconButton, sideButton } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { columnPopup } from '../../ui/prefabs/frames';
import { column, row } from '../../ui/prefabs/layouts';
import { framedScene, picture, plate } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';

/**
 * Shared by the scene, the condition rows and the quiet panel, so that their edges line up.
 */
const WIDTH = 594;

/**
 * The number is part of the names and counts from 1, as the window's class expects. The text runs
 * from -272 for 470 to 198 and the box begins at 230, so even a full line stays 32 away from it.
 */
const condition = (i: number) =>
  node(
    `conditionRow${i}`,
    { size: [WIDTH, 64] },
    plate('ui/common/row'),
    text(`condition${i}`, '', { at: [-272, 0], size: [470, 40], fontSize: 26, ...left }),
    node(
      `frame${i}`,
      { at: [252, 0], size: [44, 44] },
      picture('ui/common/checkbox'),
      node(`tick${i}`, picture('ui/common/tick')),
    ),
  );

/**
 * The enemy's castle is mirrored by its negative x scale. The plate di_01 is a sibling of the
 * phase's texts and not their parent, so the class can widen it without moving them. The class
 * writes the conditions by index, so there have to be at least as many rows here as it gets
 * conditions.
 */
export default columnPopup(
  'GuildWarZonePopup',
  '门派战',
  { width: 650, spacing: 18 },
  framedScene(
    'scene',
    'ui/war/banner_war_dawn',
    { size: [WIDTH, 250] },
    node('ownCastle', { at: [-196, -24] }, picture('ui/war/war_castle_blue')),
    node('enemyCastle', { at: [196, -24], scale: [-1, 1] }, picture('ui/war/war_castle_red')),
    node('zonePlate', { at: [0, 58], size: [250, 108] }, plate('ui/common/shade')),
    outlined('zoneTxt', '', { at: [0, 78], size: [230, 52], fontSize: 38, color: GOLD }),
    outlined('stateTxt', '', { at: [0, 32], fontSize: 26 }),
    sideButton('rank', '赛区排行', 'icon/rank', { at: [0, -54] }),
    iconButton('helpBtn', 'ui/common/btn_help', { at: [-262, 90] }),
  ),
  node(
    'times',
    { size: [WIDTH, 0] },
    column(10),
    node(
      'phase',
      { size: [WIDTH, 48] },
      node('di_01', { size: [357, 48] }, plate('ui/common/shade')),
      node(
        'phaseLine',
        { size: [0, 40] },
        row(),
        outlined('phaseTxt', '', { fontSize: 26 }),
        outlined('dateTxt', '', { fontSize: 26, color: GOLD }),
      ),
    ),
    node(
      'countdownLine',
      { size: [0, 32] },
      row(),
      text('countdownCaption', '', { fontSize: 24, color: MUTED }),
      text('countdownTxt', '', { fontSize: 24, color: GOLD }),
    ),
  ),
  node(
    'conditions',
    { size: [WIDTH, 0] },
    column(6),
    text('conditionTitle', '参战条件', { fontSize: 26, color: GOLD }),
    condition(1),
    condition(2),
    condition(3),
  ),
  node(
    'noCondition',
    { size: [WIDTH, 230] },
    plate('ui/common/panel'),
    node('rest', { at: [0, 32], scale: 1.2 }, picture('icon/tea')),
    text('noConditionTxt', '养精蓄锐，静待下届门派战', { at: [0, -74], fontSize: 26 }),
  ),
  button('conditionBtn', '', { size: [240, 80], fontSize: 30 }),
);
