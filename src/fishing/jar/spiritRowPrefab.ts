import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { layoutList } from '../../ui/prefabs/lists';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { left, right, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { fishingAttrRow } from '../fishingPrefabs';
import { EssenceInfoItem } from '../gear/EssenceInfoItem';
import type { PrefixNumLabel } from '../PrefixNumLabel';
import { EssenceSellItem } from './EssenceSellItem';
import { EssenceSwapItem } from './EssenceSwapItem';

export const SPIRIT_ROW = [584, 136] as const;

const spiritRow = (name: string, action: string, props: NodeProps = {}): PrefabNode =>
  node(
    name,
    { ...props, size: SPIRIT_ROW },
    plate('ui/common/row'),
    comp(EssenceInfoItem, {
      frame: ref(`${name}Frame`, GameSprite),
      icon: ref(`${name}Icon`, GameSprite),
      nameLabel: ref(`${name}Name`, GameLabel),
      ageLabel: ref(`${name}Age`, GameLabel),
      wornMark: ref(`${name}Worn`),
    }),
    sprite(`${name}Frame`, { at: [-224, 0], size: [108, 108] }),
    sprite(`${name}Icon`, { at: [-224, 0], size: [86, 86] }),
    text(`${name}Name`, '', { at: [-152, 42], size: [150, 36], fontSize: 28, ...left }),
    text(`${name}Age`, '', { at: [112, 42], size: [110, 32], fontSize: 22, color: MUTED, ...right }),
    layoutList(
      `${name}Attrs`,
      { at: [-20, 20], anchor: [0.5, 1] },
      { type: 'vertical' },
      fishingAttrRow(`${name}Attr`, { size: [288, 32], fontSize: 22 }),
    ),
    text(`${name}Worn`, '已上阵', { at: [204, 0], fontSize: 24, color: GOLD }),
    button(`${name}Btn`, action, { at: [204, 0], size: [144, 64], color: 'green', fontSize: 26 }),
  );

/** What a `SpiritRowItem` takes from such a row. */
const parts = (name: string) => ({
  info: ref(name, EssenceInfoItem),
  attrs: ref(`${name}Attrs`, LayoutListView<PrefixNumLabel>),
  button: ref(`${name}Btn`, ColorBtn),
});

export function swapRow(name: string, props?: NodeProps): PrefabNode {
  const row = spiritRow(name, '更 换', props);
  row.components.push(comp(EssenceSwapItem, parts(name)));
  return row;
}

export function sellRow(name: string): PrefabNode {
  const row = spiritRow(name, '出 售');
  row.components.push(comp(EssenceSellItem, { ...parts(name), empty: ref(`${name}Empty`) }));
  row.children.push(text(`${name}Empty`, '空位', { fontSize: 26, color: MUTED }));
  return row;
}
