/*
 * Builds the node trees that the ranking panels share: rows, reward strips, the list, the own
 * place, the tip and the title. Components get their nodes through `ref` by name, so a name in a
 * `ref` and that of the node built for it must change together. `rankItem` and `rankRow` put the
 * cell's name before each part, while `bandRow` and `achievementRow` use fixed names for theirs.
 * Names such as `titleLb`, `rankLb` and `ownRewards` are also looked up by `RankRewardPanel`,
 * which would miss them after a rename here alone.
 */
import { Prefab } from '../../../engine/assets/Prefab';
import { Label } from '../../../engine/components/Label';
import { Layout } from '../../../engine/components/Layout';
import { Mask } from '../../../engine/components/Mask';
import { RichText } from '../../../engine/components/RichText';
import { ScrollView } from '../../../engine/components/ScrollView';
import { asset, comp, type NodeProps, node, type PrefabComponent, type PrefabNode, ref } from '../../../engine/prefab';
import { button } from '../../prefabs/buttons';
import { GOLD, MUTED } from '../../prefabs/colors';
import { panel, titleBar } from '../../prefabs/frames';
import { scrollList } from '../../prefabs/lists';
import { plate, sprite } from '../../prefabs/pictures';
import { left, outlined, right, text } from '../../prefabs/texts';
import { FadeTransition } from '../../view/transitions/FadeTransition';
import { GameSprite } from '../../widgets/GameSprite';
import { ScaleButton } from '../../widgets/ScaleButton';
import { itemIcon } from '../item/ItemIcon.prefab';
import { RankItem } from './RankItem';
import { RankRewardDataComponent } from './RankRewardDataComponent';
import { RankRewardRowItem } from './RankRewardRowItem';
import { RewardStrip } from './RewardStrip';

/** What `TabPopup` has room for. */
export const PANEL = [640, 920] as const;
/**
 * Width and height of a row. `rowColor` has the same size, so the colour covers the whole row, and
 * `rankList` takes its width from here: 616 centred in the 640 of `PANEL` leaves 12 free on either
 * side.
 */
const ROW = [616, 112] as const;

/** Lies on a row whose place stands out. */
const rowColor = (name: string) => node(name, { size: ROW }, comp(GameSprite, { type: 'sliced', sizeMode: 'custom' }));

/** Its nodes begin with the cell's name: `cellRank`, `cellName` … */
export const rankItem = (name: string): PrefabComponent =>
  comp(RankItem, {
    itemBg: ref(`${name}Bg`, GameSprite),
    medal: ref(`${name}Medal`, GameSprite),
    rankTxt: ref(`${name}Rank`, Label),
    rise: ref(`${name}Rise`, GameSprite),
    headPrefab: asset(Prefab, 'HeadIcon'),
    headPlace: ref(`${name}Head`),
    flag: ref(`${name}Flag`),
    flagBg: ref(`${name}FlagBg`, GameSprite),
    flagIcon: ref(`${name}FlagIcon`, GameSprite),
    members: ref(`${name}Members`, Label),
    nameTxt: ref(`${name}Name`, Label),
    serverTxt: ref(`${name}Server`, Label),
    richTxt: ref(`${name}Rich`, RichText),
    keyTxt: ref(`${name}Key`, Label),
    valueTxt: ref(`${name}Value`, Label),
    checkBtn: ref(`${name}Check`, ScaleButton),
  });

/** A `RankItem`. */
export const rankRow = (name: string, props: NodeProps = {}, picture = 'ui/common/row'): PrefabNode =>
  node(
    name,
    { size: ROW, ...props },
    plate(picture),
    comp(FadeTransition),
    rankItem(name),
    rowColor(`${name}Bg`),
    sprite(`${name}Medal`, { at: [-260, 0], size: [64, 64] }),
    outlined(`${name}Rank`, '', { at: [-260, 0], size: [76, 40], fontSize: 28 }),
    sprite(`${name}Rise`, { at: [-222, -34], size: [28, 28] }),
    node(`${name}Head`, { at: [-168, 0], scale: 0.78 }),
    node(
      `${name}Flag`,
      { at: [-168, 0] },
      sprite(`${name}FlagBg`, { size: [84, 84] }),
      sprite(`${name}FlagIcon`, { size: [56, 56] }),
      outlined(`${name}Members`, '', { at: [0, -36], fontSize: 18 }),
    ),
    text(`${name}Name`, '', { at: [-112, 20], size: [180, 34], fontSize: 26, ...left }),
    text(`${name}Server`, '', { at: [-112, -20], fontSize: 20, color: MUTED, ...left }),
    node(`${name}Rich`, { at: [-112, -20], anchor: [0, 0.5], color: MUTED }, comp(RichText, { fontSize: 20 })),
    text(`${name}Key`, '', { at: [288, 22], size: [112, 28], fontSize: 20, color: MUTED, ...right }),
    text(`${name}Value`, '', { at: [288, -14], size: [112, 36], fontSize: 28, color: GOLD, ...right }),
    button(`${name}Check`, '查看', { at: [120, 0], size: [92, 52], fontSize: 22, color: 'blue' }),
  );

/** A `RewardStrip`: `at` is the middle of its left edge. */
export const rewardStrip = (name: string, props: NodeProps = {}): PrefabNode => {
  // The outer node and the masked `view` share this size, and `content` takes its height, so they
  // have to be derived from one value. With the default width of 384, a strip at -100 in a row
  // ends at 284, inside the row's right edge at 308.
  const size = props.size ?? ([384, 96] as const);
  // `size` stands after the spread, so the default holds when the caller gives none. The mask on
  // `view` cuts off what sticks out, while `content` starts with width 0 and grows with its icons
  // through `resizeMode`. It is anchored at its left edge, so it grows to the right and the first
  // icon stays in place. `affectedByScale` makes the layout reckon with icons at 0.8 of their
  // size. Whether the strip can be dragged is decided by `RewardStrip` each time it gets its
  // things.
  return node(
    name,
    { anchor: [0, 0.5], ...props, size },
    comp(ScrollView, { vertical: false }),
    comp(RewardStrip, { itemComponentName: 'ItemIcon' }),
    node(
      'view',
      { at: [0, 0], size, anchor: [0, 0.5] },
      comp(Mask),
      node(
        'content',
        { size: [0, size[1]], anchor: [0, 0.5] },
        comp(Layout, { type: 'horizontal', resizeMode: 'container', spacingX: 8, affectedByScale: true }),
        itemIcon('cell', { scale: 0.8 }, { touchEnabled: true }),
      ),
    ),
  );
};

/** A `RankRewardDataComponent`. */
export const bandRow = (name: string): PrefabNode =>
  node(
    name,
    { size: ROW },
    plate('ui/common/row'),
    comp(RankRewardDataComponent, {
      itemBg: ref('itemBg', GameSprite),
      medal: ref('medal', GameSprite),
      rankTxt: ref('rankTxt', Label),
      rewards: ref('rewards', RewardStrip),
    }),
    rowColor('itemBg'),
    sprite('medal', { at: [-220, 0], size: [72, 72] }),
    outlined('rankTxt', '', { at: [-220, 0], size: [150, 44], fontSize: 30 }),
    rewardStrip('rewards', { at: [-100, 0] }),
  );

/** A `RankRewardRowItem`. */
export const achievementRow = (name: string): PrefabNode =>
  node(
    name,
    { size: ROW },
    plate('ui/common/row'),
    comp(RankRewardRowItem, { desc: ref('desc', Label), rewards: ref('rewards', RewardStrip) }),
    text('desc', '', { at: [-206, 0], size: [180, 92], fontSize: 24 }),
    rewardStrip('rewards', { at: [-100, 0] }),
  );

/** The player's place, and what it gets. */
export const ownPlace = (): PrefabNode =>
  panel(
    'own',
    { at: [0, -380], size: [616, 140] },
    text('ownCaption', '我的排名', { at: [-210, 30], fontSize: 22, color: MUTED }),
    text('rankLb', '', { at: [-210, -12], size: [170, 40], fontSize: 32, color: GOLD }),
    rewardStrip('ownRewards', { at: [-100, 0] }),
  );

/** A list that hangs from its upper edge. */
export const rankList = (y: number, height: number, cell: PrefabNode, component: string, playAppear = false) =>
  scrollList(
    'list',
    { at: [0, y], size: [ROW[0], height], anchor: [0.5, 1] },
    { type: 'vertical', spacingY: 6 },
    cell,
    { itemClassName: component, playAppear, appearInterval: 0.04, emptyTip: ref('emptyTip') },
  );

/**
 * Starts inactive, so that a panel still waiting for its answer doesn't claim to be empty.
 * `rankList` refers to this node by its name, so a panel with that list needs the tip in its tree
 * as well.
 */
export const emptyTip = (y: number) =>
  text('emptyTip', '暂无排名', { at: [0, y], fontSize: 26, color: MUTED, active: false });

/** The ribbon, whose label has the name that the panels know. */
export function panelTitle(y: number): PrefabNode {
  // The ribbon is made without a text; `RankRewardPanel` writes the title, or `--` when its config
  // has none.
  const bar = titleBar('', { at: [0, y] });
  // Relies on the label being the first child of the ribbon. If `titleBar` put something else
  // there, the wrong node would get the name, and a panel that looks for its `GameLabel` under
  // `titleLb` wouldn't find it.
  bar.children[0]!.name = 'titleLb';
  return bar;
}
