import { InputBlocker } from '../../engine/components/InputBlocker';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { headIcon } from '../../player/head/HeadIcon.prefab';
import { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { EffectIconItem } from '../../ui/common/item/EffectIconItem';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { bind } from '../../ui/list/ListItemRenderComponentHandler';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { panel } from '../../ui/prefabs/frames';
import { layoutList, scrollList } from '../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { RankSeatItem } from './RankSeatItem';
import { RankTopItem } from './RankTopItem';
import { RankTypeSwitchPanel } from './RankTypeSwitchPanel';

const SEAT = [200, 216] as const;

/** A `RankTopItem`: its feet stand at `at`. With `canBeLiked` there is a heart below it, for whom its data has `likes`. */
export const podiumPlace = (
  name: string,
  { canBeLiked = false, ...props }: NodeProps & { canBeLiked?: boolean } = {},
): PrefabNode =>
  node(
    name,
    { size: [200, 320], anchor: [0.5, 0.2], ...props },
    comp(RankTopItem, {
      ...(canBeLiked && { likeBtn: ref(`${name}Like`, ScaleButton), likeNum: ref(`${name}Likes`, GameLabel) }),
      figure: ref(`${name}Figure`, SpinePlayer),
      nameTxt: ref(`${name}Name`, GameLabel),
      valueTxt: ref(`${name}Value`, GameLabel),
      emptySeat: ref(`${name}Empty`),
    }),
    node(`${name}Empty`, { opacity: 120 }, picture('ui/common/standing_place')),
    node(`${name}Figure`, { scale: 0.8 }, comp(SpinePlayer)),
    outlined(`${name}Name`, '', { at: [0, -20], size: [200, 32], fontSize: 24, overflow: 'ellipsis' }),
    outlined(`${name}Value`, '', { at: [0, -48], size: [190, 28], fontSize: 20, color: GOLD }),
    ...(canBeLiked ? [heart(name)] : []),
  );

/** Touches end here: they don't open the card of who stands above. */
const heart = (place: string) =>
  node(
    `${place}Like`,
    { at: [0, -104], size: [140, 64] },
    plate('ui/common/shade'),
    comp(InputBlocker),
    comp(ScaleButton),
    node('heart', { at: [-36, 0], scale: 0.6 }, picture('ui/common/btn_life')),
    outlined(`${place}Likes`, '', { at: [24, 0], size: [70, 34], fontSize: 24 }),
  );

/** A `RankSeatItem`. */
export const rankSeat = (name: string, props: NodeProps = {}): PrefabNode =>
  node(
    name,
    { size: SEAT, ...props },
    plate('ui/common/row'),
    comp(RankSeatItem, {
      bindings: [
        bind(`${name}Head`, HeadIconComponent, 'head'),
        bind(`${name}Medal`, GameSprite, 'medal'),
        bind(`${name}Place`, GameLabel, 'place'),
        bind(`${name}Unranked`, GameLabel, 'unranked'),
        bind(`${name}Owner`, GameLabel, 'owner'),
        bind(`${name}Key`, GameLabel, 'keyLine'),
      ],
    }),
    headIcon(`${name}Head`, { at: [0, 34], scale: 0.9 }),
    sprite(`${name}Medal`, { at: [-66, 74], size: [52, 52] }),
    outlined(`${name}Place`, '', { at: [-66, 74], size: [48, 30], fontSize: 22 }),
    text(`${name}Unranked`, '', { at: [0, 34], fontSize: 22, color: MUTED }),
    text(`${name}Owner`, '', { at: [0, -46], size: [180, 30], fontSize: 22 }),
    text(`${name}Key`, '', { at: [0, -78], size: [180, 26], fontSize: 18, color: GOLD }),
  );

const option = node(
  'option',
  { size: [80, 96] },
  comp(EffectIconItem, {
    touchable: true,
    bindings: [
      bind('optionIcon', GameSprite, 'icon'),
      bind('optionFrame', GameSprite, 'frame'),
      bind('optionText', GameLabel, 'text'),
    ],
  }),
  sprite('optionIcon', { at: [0, 12], size: [64, 64] }),
  sprite('optionFrame', { at: [0, 12], size: [76, 76] }),
  outlined('optionText', '', { at: [0, -36], fontSize: 20 }),
);

/** A `RankTypeSwitchPanel`, with the three best above the others. */
export const rankSwitch = (name: string, props: NodeProps = {}): PrefabNode =>
  node(
    name,
    { size: [640, 860], ...props },
    comp(RankTypeSwitchPanel, {
      options: ref('rankOptions', LayoutListView<EffectIconItem>),
      bindings: [
        bind('seat1', RankSeatItem, 'seat', { text: '1' }),
        bind('seat2', RankSeatItem, 'seat', { text: '2' }),
        bind('seat3', RankSeatItem, 'seat', { text: '3' }),
        bind('seats', ScrollListView, 'seats', { text: '[1,2,3]' }),
        bind('ownPlace', GameLabel, 'ownPlace'),
        bind('ownTitle', GameLabel, 'keyTitle'),
        bind('ownKey', GameLabel, 'ownKey'),
      ],
    }),
    layoutList('rankOptions', { at: [0, 376], size: [0, 96] }, { type: 'horizontal', spacingX: 24 }, option),
    rankSeat('seat1', { at: [0, 214] }),
    rankSeat('seat2', { at: [-212, 194] }),
    rankSeat('seat3', { at: [212, 194] }),
    scrollList(
      'seats',
      { at: [0, -120], size: [624, 390] },
      { type: 'grid', spacingX: 12, spacingY: 12 },
      rankSeat('seat'),
      { itemClassName: 'RankSeatItem' },
    ),
    panel(
      'ownRank',
      { at: [0, -376], size: [624, 84] },
      text('ownCaption', '我的排名', { at: [-240, 0], fontSize: 22, color: MUTED }),
      text('ownPlace', '', { at: [-110, 0], size: [120, 40], fontSize: 30, color: GOLD }),
      text('ownTitle', '', { at: [110, 0], size: [90, 30], fontSize: 22, color: MUTED }),
      text('ownKey', '', { at: [220, 0], size: [150, 40], fontSize: 28, color: GOLD }),
    ),
  );
