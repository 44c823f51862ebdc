import { comp, node } from '../../../engine/prefab';
import { teamMembers, teamPanel } from '../../../social/team/teamPrefabs';
import { itemGrid } from '../../../ui/common/item/itemPrefabs';
import { valueBar } from '../../../ui/prefabs/bars';
import { button, iconButton } from '../../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { background, panel } from '../../../ui/prefabs/frames';
import { fill } from '../../../ui/prefabs/layouts';
import { plate, sprite } from '../../../ui/prefabs/pictures';
import { left, outlined, text } from '../../../ui/prefabs/texts';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';

const WIDTH = 720;
const FIELD = [692, 300] as const;

/** The captain in front. */
const places = [
  [0, -100],
  [-140, 20],
  [140, 20],
  [-276, -80],
  [276, -80],
] as const;

export default node(
  'ActTeamIdleView',
  { size: [WIDTH, 1076] },
  fill(),
  background('ui/bg/bg_night_camp_meadow'),
  node(
    'head',
    { size: [WIDTH, 130] },
    fill({ top: 0 }),
    plate('ui/common/shade'),
    node('title', { at: [-330, 22], anchor: [0, 0.5], scale: 0.8 }, comp(GameSprite)),
    outlined('lb_time', '', { at: [-326, -40], fontSize: 24, ...left }),
    iconButton('helpBtn', 'ui/common/btn_help', { at: [306, 0] }),
  ),
  node(
    'alone',
    { at: [0, 40] },
    node('ownModel', comp(SpinePlayer)),
    outlined('myName1', '', { at: [0, -28], size: [260, 36], fontSize: 26 }),
    text('advice', '和道友一起挂机，人越多收益越高', { at: [0, -68], fontSize: 24, color: GOLD }),
  ),
  node(
    'together',
    { at: [0, 60], size: [WIDTH, 420] },
    outlined('teamName', '', { at: [0, 240], size: [400, 40], fontSize: 30, color: GOLD }),
    teamMembers('members', { size: [WIDTH, 420] }, places),
  ),
  teamPanel('teamPanel', { at: [0, -136] }),
  panel(
    'income',
    { size: FIELD },
    fill({ bottom: 8 }),
    outlined('rate', '', { at: [-326, 116], size: [300, 36], fontSize: 28, color: GOLD, ...left }),
    sprite('chest', { at: [-272, 40], size: [100, 100] }),
    outlined('full', '已满', { at: [-272, -4], fontSize: 28, color: '#ff8a6b' }),
    text('elapsedCaption', '已挂机', { at: [-200, 62], fontSize: 22, color: MUTED, ...left }),
    outlined('elapsed', '', { at: [-120, 62], fontSize: 26, ...left }),
    valueBar('elapsedBar', { at: [-70, 24], size: [260, 24], fill: 'green', hasText: false }),
    itemGrid('rewards', { at: [-110, -76], perRow: 4, scale: 0.9 }),
    button('claimBtn', '领取', { at: [220, 40], color: 'green' }),
  ),
);
