/*
 * Builds the node tree on which UnitHeadBar works: overlapping lines for life, shield and anger,
 * then level, element and a row of buff icons. The icons sit outside `bars`, so that switching
 * `bars` off leaves them visible.
 */
import { comp, node, ref } from '../../../engine/prefab';
import { plate, sprite } from '../../../ui/prefabs/pictures';
import { outlined } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { BuffIconList } from '../hud/BuffIconList';
import { buffIcons } from '../hud/hudPrefabs';
import { UnitHeadBar } from './UnitHeadBar';

/**
 * UnitHeadBar has the same 78 in `hpWidth` and `angerWidth` and sets the line widths from those,
 * so change them together.
 */
const WIDTH = 78;

/**
 * Anchored at its left edge, so a smaller width shortens a line from the right: at width 39 it
 * covers x from -39 to 0.
 */
const line = (name: string, y: number, height: number, picture: string) =>
  node(name, { at: [-WIDTH / 2, y], size: [WIDTH, height], anchor: [0, 0.5] }, plate(`ui/common/${picture}`));

export default node(
  'BattleHeadBar',
  comp(UnitHeadBar, {
    hpLine: ref('hpLine'),
    hpLineRight: ref('hpLineRight'),
    hpBg: ref('hpBg'),
    shieldLine: ref('shieldLine'),
    angerLine: ref('angerLine'),
    angerBg: ref('angerBg'),
    angerFull: ref('angerFull'),
    levelLabel: ref('level', GameLabel),
    elementIcon: ref('element', GameSprite),
    bufflst: ref('buffs', BuffIconList),
    bars: ref('bars'),
  }),
  node(
    'bars',
    node('ground', { at: [0, 10], size: [WIDTH + 6, 22] }, plate('ui/common/bar_bg')),
    line('hpBg', 13, 9, 'bar_yellow'),
    line('hpLine', 13, 9, 'bar_green'),
    line('hpLineRight', 13, 9, 'bar_red'),
    line('shieldLine', 17, 3, 'bar_blue'),
    line('angerBg', 4, 5, 'bar_yellow'),
    line('angerLine', 4, 5, 'bar_blue'),
    node('angerFull', { at: [0, 4], size: [WIDTH, 5], active: false }, plate('ui/common/bar_yellow')),
    sprite('element', { at: [-52, 10], size: [26, 26] }),
    outlined('level', '', { at: [-52, -3], fontSize: 14 }),
  ),
  buffIcons('buffs', { at: [0, 36] }),
);
