import { Sprite } from '../../engine/components/Sprite';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { attrRow, riseRow } from '../../ui/common/attr/attrPrefabs';
import { costButton } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { columnPopup } from '../../ui/prefabs/frames';
import { layoutList } from '../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { left, right, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { RollNumberLabel } from '../../ui/widgets/RollNumberLabel';
import { AttrRiseItem } from './AttrRiseItem';

/** What the windows of a hero have room for below their tabs, on a dark ground. Their title hangs into its upper edge. */
export const PANEL = [688, 480] as const;

/** The window of a `GrowthStepPopup`, as high as its rows; `more` stands between the numbers and the price. */
export const stepPopup = (name: string, title: string, action: string, ...more: PrefabNode[]): PrefabNode =>
  columnPopup(
    name,
    title,
    { width: 620, spacing: 20 },
    layoutList('rows', { size: [560, 0] }, { type: 'vertical', spacingY: 4 }, riseRow('row', { size: [560, 46] })),
    ...more,
    costButton('costBtn', action, { size: [260, 96], fontSize: 28 }),
  );

/** The text is a number that rolls to its next value. */
function rolling(text: PrefabNode): PrefabNode {
  text.components[0]!.cls = RollNumberLabel;
  return text;
}

/** An `attrRow` with such a number. */
export function rollingAttr(name: string, props: NodeProps & { fontSize?: number }): PrefabNode {
  const row = attrRow(name, props);
  rolling(row.children.at(-1)!);
  return row;
}

/** An `AttrRiseItem`. */
export const attrRise = (name: string, size: readonly [number, number] = [640, 44]): PrefabNode => {
  const [width, height] = size;
  const edge = width / 2 - 12;
  const number = { size: [130, height], fontSize: 24 } as const;
  return node(
    name,
    { size },
    comp(AttrRiseItem, {
      background: ref(`${name}Ground`, Sprite),
      iconSprite: ref(`${name}Icon`, GameSprite),
      nameLabel: ref(`${name}Name`, GameLabel),
      valueLabel: ref(`${name}Value`, RollNumberLabel),
      upGroup: ref(`${name}Up`),
      upLabel: ref(`${name}Factor`, RollNumberLabel),
      arrow: ref(`${name}Arrow`),
      newLabel: ref(`${name}New`, RollNumberLabel),
    }),
    node(`${name}Ground`, { size }, plate('ui/common/shade')),
    sprite(`${name}Icon`, { at: [18 - edge, 0], size: [34, 34] }),
    text(`${name}Name`, '', { at: [46 - edge, 0], size: [90, height], fontSize: 24, ...left }),
    rolling(text(`${name}Value`, '', { at: [-30, 0], ...number, ...right })),
    node(
      `${name}Up`,
      { at: [50, 0] },
      rolling(text(`${name}Factor`, '', { size: [100, height], fontSize: 22, color: MUTED })),
    ),
    node(`${name}Arrow`, { at: [124, 0], scale: 0.5 }, picture('ui/common/arrow_right')),
    rolling(text(`${name}New`, '', { at: [edge, 0], ...number, ...right, color: GOLD })),
  );
};
