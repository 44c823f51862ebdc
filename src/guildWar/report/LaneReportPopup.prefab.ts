/*
 * Lays out the popup with the fights of a lane: tabs on top, the result of the lane, the list of
 * fights and a strip with those still waiting. Nodes for the two sides are built by the same
 * functions, once with -1 for the left and once with 1 for the right. The components get their
 * widgets through refs by node name, and LaneReportPopup looks up several nodes by name too, so a
 * name has to change in every place at once.
 */
import { ProgressBar } from '../../engine/components/ProgressBar';
import { RichText } from '../../engine/components/RichText';
import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { GuildBanner } from '../../guild/GuildBanner';
import { guildBanner } from '../../guild/guildPrefabs';
import { headIcon } from '../../player/head/HeadIcon.prefab';
import { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { progressBar } from '../../ui/prefabs/bars';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, MUTED, PALE } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { tabBar } from '../../ui/prefabs/tabs';
import { left, outlined, right, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { FightRecordRow } from './FightRecordRow';
import { LaneResultRow } from './LaneResultRow';

const WIDTH = 636;

/**
 * Serves as the sign of the x position and as the end of the node names, for example head-1 at x
 * -260 and head1 at 260. The left comes first, and the refs below keep this order.
 */
const sides = [-1, 1];

// ---------------------------------------------------------------- a fight

const fighter = (at: number): PrefabNode[] => {
  // Texts start at the outer edge and run inwards. The left name starts at -300, within the row's
  // half width of 318, and its 280 end at -20, short of the middle.
  const towardsMiddle = at < 0 ? left : right;
  return [
    headIcon(`head${at}`, { at: [260 * at, 32], scale: 0.86 }),
    sprite(`sign${at}`, { at: [160 * at, 34], size: [72, 72] }),
    progressBar(`hp${at}`, { at: [198 * at, -28], size: [216, 16], fill: at < 0 ? 'blue' : 'red' }),
    text(`name${at}`, '', { at: [300 * at, -52], size: [280, 30], fontSize: 24, ...towardsMiddle }),
    text(`server${at}`, '', { at: [308 * at, -82], size: [110, 26], fontSize: 20, color: MUTED, ...towardsMiddle }),
    text(`power${at}`, '', { at: [196 * at, -82], size: [184, 26], fontSize: 20, color: GOLD, ...towardsMiddle }),
  ];
};

const fight = node(
  'fight',
  { size: [WIDTH, 206] },
  plate('ui/common/row'),
  comp(FightRecordRow, {
    heads: sides.map(at => ref(`head${at}`, HeadIconComponent)),
    names: sides.map(at => ref(`name${at}`, GameLabel)),
    servers: sides.map(at => ref(`server${at}`, GameLabel)),
    powers: sides.map(at => ref(`power${at}`, GameLabel)),
    signs: sides.map(at => ref(`sign${at}`, GameSprite)),
    bars: sides.map(at => ref(`hp${at}`, ProgressBar)),
    date_lb: ref('date_lb', GameLabel),
    replayBtn: ref('replayBtn', ColorBtn),
  }),
  ...sides.flatMap(fighter),
  text('date_lb', '', { at: [0, 82], fontSize: 20, color: MUTED }),
  button('replayBtn', '回放', { at: [0, 30], size: [120, 56], fontSize: 24, color: 'blue' }),
);

// ---------------------------------------------------------------- how the lane has ended

const guild = (at: number): PrefabNode[] => [
  guildBanner(`banner${at}`, { at: [240 * at, 24] }),
  outlined(`guild${at}`, '', { at: [232 * at, -66], size: [160, 30], fontSize: 24 }),
];

/**
 * Centred at 259 with a height of 196, it covers 161 to 357. That is the upper part of the list at
 * its full height, so the popup shortens the list whenever this is shown.
 */
const laneResult = node(
  'laneResult',
  { at: [0, 259], size: [WIDTH, 196] },
  plate('ui/common/row_gold'),
  comp(LaneResultRow, {
    titleLb: ref('titleLb', GameLabel),
    sentence: ref('sentence', RichText),
    banners: sides.map(at => ref(`banner${at}`, GuildBanner)),
    names: sides.map(at => ref(`guild${at}`, GameLabel)),
    byeMark: ref('byeMark'),
  }),
  ...sides.flatMap(guild),
  outlined('byeMark', '？', { at: [240, 24], fontSize: 72, color: MUTED }),
  outlined('titleLb', '', { at: [0, 52], fontSize: 40, color: GOLD }),
  node(
    'sentence',
    { at: [0, -30], color: PALE },
    comp(RichText, { fontSize: 24, lineHeight: 34, maxWidth: 290, horizontalAlign: 'center' }),
  ),
);

/**
 * The list is anchored at its lower edge, so its height grows upwards from -371. The strip below
 * is centred at -424 and 84 high, so it ends at -382, leaving a gap of 11.
 */
export default popupFrame(
  'LaneReportPopup',
  '战况',
  [684, 980],
  tabBar('lanes', { at: [0, 402], tab: [204, 68] }),
  laneResult,
  scrollList(
    'fights',
    { at: [0, -371], size: [WIDTH, 728], anchor: [0.5, 0] },
    { type: 'vertical', spacingY: 8 },
    fight,
    { itemClassName: 'FightRecordRow', emptyTip: ref('emptyTip') },
  ),
  text('emptyTip', '此路暂无交战', { fontSize: 26, color: MUTED }),
  node(
    'waiting',
    { at: [0, -424], size: [WIDTH, 84] },
    plate('ui/common/shade'),
    outlined('leftWaiting', '', { at: [-220, 0], fontSize: 24, lineHeight: 32 }),
    node('swords', picture('battle/ui/fight_sign_open')),
    outlined('rightWaiting', '', { at: [220, 0], fontSize: 24, lineHeight: 32 }),
  ),
);
