import { Label } from '../../../engine/components/Label';
import { comp, node, type PrefabNode, ref } from '../../../engine/prefab';
import { headIcon } from '../../../player/head/HeadIcon.prefab';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { valueBar } from '../../../ui/prefabs/bars';
import { PALE } from '../../../ui/prefabs/colors';
import { popupFrame } from '../../../ui/prefabs/frames';
import { row as inRow } from '../../../ui/prefabs/layouts';
import { scrollList } from '../../../ui/prefabs/lists';
import { plate, sprite } from '../../../ui/prefabs/pictures';
import { left, outlined } from '../../../ui/prefabs/texts';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ProgressBarEx } from '../../../ui/widgets/ProgressBarEx';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { BattleStatsRow } from './BattleStatsRow';

const WIDTH = 328;

const deeds = [
  { id: 'hurt', text: '伤害', fill: 'red' },
  { id: 'cure', text: '治疗', fill: 'green' },
  { id: 'taken', text: '承伤', fill: 'blue' },
] as const;

/** Names are unique in the whole window. */
const unitRow = (place: number): PrefabNode =>
  node(
    'unit',
    { size: [WIDTH, 104] },
    comp(ScaleButton, { Scale: 0.98 }),
    comp(BattleStatsRow, {
      ground: ref(`ground${place}`),
      icon: ref(`hero${place}`, ItemIcon),
      companion: ref(`companion${place}`),
      companionHead: ref(`companionHead${place}`, GameSprite),
      bars: deeds.map(({ id }) => ref(`${id}${place}`, ProgressBarEx)),
      numbers: deeds.map(({ id }) => ref(`${id}Number${place}`, Label)),
    }),
    node(`ground${place}`, { size: [WIDTH, 104] }, plate('ui/common/row')),
    itemIcon(`hero${place}`, { at: [-112, 0], scale: 0.76 }),
    node(
      `companion${place}`,
      { at: [-112, 0], size: [84, 84] },
      plate('ui/common/quality_4'),
      sprite(`companionHead${place}`, { size: [70, 70] }),
    ),
    ...deeds.flatMap(({ id, fill }, i) => [
      valueBar(`${id}${place}`, { at: [48, 30 - 30 * i], size: [216, 26], fill, hasText: false }),
      outlined(`${id}Number${place}`, '', { at: [48, 31 - 30 * i], fontSize: 20 }),
    ]),
  );

const side = (place: number, x: number): PrefabNode =>
  node(
    `side${place}`,
    { at: [x, 0] },
    headIcon(`head${place}`, { at: [-108, 318], scale: 0.86 }),
    sprite(`picture${place}`, { at: [-108, 318], size: [90, 90] }),
    outlined(`name${place}`, '', { at: [-50, 340], size: [208, 34], fontSize: 26, color: PALE, ...left }),
    sprite(`resultPicture${place}`, { at: [-30, 298], size: [40, 40] }),
    outlined(`result${place}`, '', { at: [0, 298], fontSize: 28, ...left }),
    scrollList(
      `rows${place}`,
      { at: [0, -104], size: [WIDTH, 590] },
      { type: 'vertical', spacingY: 4 },
      unitRow(place),
      { itemClassName: 'BattleStatsRow' },
    ),
  );

const legend = deeds.map(({ id, text, fill }) =>
  node(
    `${id}Legend`,
    { size: [0, 24] },
    inRow(8),
    node('sample', { size: [40, 18] }, plate(`ui/common/bar_${fill}`)),
    outlined('deed', text, { fontSize: 22, color: PALE }),
  ),
);

export default popupFrame(
  'BattleStatsPopup',
  '战斗统计',
  [700, 860],
  side(1, -169),
  side(2, 169),
  node('legend', { at: [0, 226], size: [0, 24] }, inRow(36), ...legend),
);
