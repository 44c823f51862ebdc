import { comp, node, type PrefabNode, ref } from '../engine/prefab';
import { ItemIcon } from '../ui/common/item/ItemIcon';
import { itemIcon } from '../ui/common/item/ItemIcon.prefab';
import { GOLD, MUTED } from '../ui/prefabs/colors';
import { panel } from '../ui/prefabs/frames';
import { column } from '../ui/prefabs/layouts';
import { layoutList } from '../ui/prefabs/lists';
import { sprite } from '../ui/prefabs/pictures';
import { left, outlined, text } from '../ui/prefabs/texts';
import { GameLabel } from '../ui/widgets/GameLabel';
import { GameSprite } from '../ui/widgets/GameSprite';
import { GearAttrItem } from './GearAttrItem';
import { GearHead } from './GearHead';

/** Of what stands in a window about something that heroes wear. */
export const WIDTH = 580;

/** A `GearHead`; `more` stands on its right. */
export const gearHead = (name: string, ...more: PrefabNode[]): PrefabNode => {
  const head = panel(
    name,
    { size: [WIDTH, 158] },
    itemIcon(`${name}Item`, { at: [-206, 0], scale: 1.15 }, { showNum: false }),
    outlined(`${name}Name`, '', { at: [-126, 44], size: [290, 42], ...left, fontSize: 32 }),
    text(`${name}Quality`, '', { at: [-126, 4], ...left, fontSize: 24, color: MUTED }),
    text(`${name}Desc`, '', {
      at: [-126, -16],
      size: [400, 28],
      anchor: [0, 1],
      overflow: 'resizeHeight',
      horizontalAlign: 'left',
      fontSize: 22,
      lineHeight: 28,
    }),
    ...more,
  );
  head.components.push(
    comp(GearHead, {
      icon: ref(`${name}Item`, ItemIcon),
      nameLabel: ref(`${name}Name`, GameLabel),
      qualityLabel: ref(`${name}Quality`, GameLabel),
      descLabel: ref(`${name}Desc`, GameLabel),
    }),
  );
  return head;
};

/** A `GearAttrItem`; its third label begins at `more`. */
export function gearAttr(name: string, width: number, more = 222): PrefabNode {
  const edge = width / 2;
  const height = 38;
  return node(
    name,
    { size: [width, height] },
    column(),
    comp(GearAttrItem, {
      iconSprite: ref(`${name}Icon`, GameSprite),
      nameLabel: ref(`${name}Name`, GameLabel),
      valueLabel: ref(`${name}Value`, GameLabel),
      extraLabel: ref(`${name}More`, GameLabel),
      descLabel: ref(`${name}Desc`, GameLabel),
    }),
    node(
      `${name}Line`,
      { size: [width, height] },
      sprite(`${name}Icon`, { at: [16 - edge, 0], size: [32, 32] }),
      text(`${name}Name`, '', { at: [42 - edge, 0], size: [more - 130, height], ...left, fontSize: 24 }),
      text(`${name}Value`, '', { at: [more - 84 - edge, 0], size: [80, height], ...left, fontSize: 24, color: GOLD }),
      text(`${name}More`, '', {
        at: [more - edge, 0],
        size: [width - more, height],
        ...left,
        fontSize: 20,
        color: '#9dff6a',
      }),
    ),
    text(`${name}Desc`, '', {
      size: [width - 80, 28],
      overflow: 'resizeHeight',
      horizontalAlign: 'left',
      fontSize: 22,
      lineHeight: 30,
      color: MUTED,
    }),
  );
}

/** A heading, "…Title", and a list of `GearAttrItem` below it. Skills need the whole width. */
export const attrSection = (name: string, title: string, { whole = false } = {}): PrefabNode =>
  node(
    `${name}Section`,
    { size: [WIDTH, 0] },
    column(6),
    text(`${name}Title`, title, { fontSize: 24, color: MUTED }),
    layoutList(
      name,
      { size: [WIDTH, 0] },
      whole ? { type: 'vertical' } : { type: 'grid', spacingX: 20 },
      gearAttr(`${name}Attr`, whole ? WIDTH : (WIDTH - 20) / 2),
    ),
  );
