import { RichText } from '../../engine/components/RichText';
import { comp, type Fields, node, type PrefabNode, ref } from '../../engine/prefab';
import { nameOfClass } from '../../engine/registry';
import { headIcon } from '../../player/head/HeadIcon.prefab';
import { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { button } from '../../ui/prefabs/buttons';
import { MUTED, PALE } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import type { DuelRecordItem } from './DuelRecordItem';

const ROW = [620, 190] as const;
const sides = [-1, 1];

/** One of the two, left or right. */
const side = (at: number, head: Fields<HeadIconComponent>) => [
  headIcon(`head${at}`, { at: [212 * at, 30], scale: 0.82 }, head),
  sprite(`result${at}`, { at: [136 * at, 26], size: [60, 60] }),
  text(`name${at}`, '', { at: [186 * at, -32], size: [230, 30], fontSize: 22 }),
  node(`score${at}`, { at: [186 * at, -64], color: PALE }, comp(RichText, { fontSize: 22, horizontalAlign: 'center' })),
];

const record = (item: typeof DuelRecordItem, head: Fields<HeadIconComponent>) =>
  node(
    'record',
    { size: ROW },
    comp(item, {
      itemBg: ref('itemBg'),
      heads: sides.map(at => ref(`head${at}`, HeadIconComponent)),
      names: sides.map(at => ref(`name${at}`, GameLabel)),
      scores: sides.map(at => ref(`score${at}`, RichText)),
      results: sides.map(at => ref(`result${at}`, GameSprite)),
      replayBtn: ref('replayBtn', ColorBtn),
      time: ref('time', GameLabel),
    }),
    node(
      'itemBg',
      node('winner', { at: [-ROW[0] / 4, 0], size: [ROW[0] / 2, ROW[1]] }, plate('ui/common/row_gold')),
      node('loser', { at: [ROW[0] / 4, 0], size: [ROW[0] / 2, ROW[1]] }, plate('ui/common/row')),
    ),
    ...sides.flatMap(at => side(at, head)),
    button('replayBtn', '回放', { size: [112, 56], fontSize: 24, color: 'blue' }),
    node('timePlate', { at: [0, 74], size: [216, 32] }, plate('ui/common/shade')),
    outlined('time', '', { at: [0, 74], fontSize: 20, color: MUTED }),
  );

/** The player's battles, each in a `DuelRecordItem` or a kind of it. */
export const recordPopup = (
  name: string,
  title: string,
  item: typeof DuelRecordItem,
  head: Fields<HeadIconComponent> = {},
): PrefabNode =>
  popupFrame(
    name,
    title,
    [680, 1000],
    scrollList(
      'records',
      { at: [0, -10], size: [ROW[0], 880] },
      { type: 'vertical', spacingY: 8 },
      record(item, head),
      {
        itemClassName: nameOfClass(item),
        emptyTip: ref('emptyTip'),
      },
    ),
    text('emptyTip', '暂无记录', { fontSize: 26, color: MUTED }),
  );
