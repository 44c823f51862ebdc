import { Layout } from '../../../engine/components/Layout';
import { RichText } from '../../../engine/components/RichText';
import { comp, type Fields, type NodeProps, node, type PrefabNode, ref } from '../../../engine/prefab';
import { bind } from '../../list/ListItemRenderComponentHandler';
import { PALE } from '../../prefabs/colors';
import { row } from '../../prefabs/layouts';
import { picture } from '../../prefabs/pictures';
import { outlined } from '../../prefabs/texts';
import { GameLabel } from '../../widgets/GameLabel';
import { GameSprite } from '../../widgets/GameSprite';
import { SpinePlayer } from '../../widgets/SpinePlayer';
import { CostNeedItem } from './CostNeedItem';
import { EffectIconItem } from './EffectIconItem';
import { ItemCountIcon } from './ItemCountIcon';
import { ItemGrid } from './ItemGrid';
import { ItemIcon } from './ItemIcon';
import { itemIcon } from './ItemIcon.prefab';
import { ItemNeedIcon } from './ItemNeedIcon';
import { ItemTagItem } from './ItemTagItem';

const sprite = () => comp(GameSprite, { sizeMode: 'custom' });

/** An `ItemGrid`; a tap on an icon tells what it is: `itemGrid('rewards', { at: [0, 40], perRow: 5 })`. */
export const itemGrid = (
  name: string,
  { perRow = 4, room = 0, ...props }: NodeProps & { perRow?: number; room?: number } = {},
): PrefabNode =>
  node(
    name,
    props,
    comp(Layout, { type: 'grid', resizeMode: 'container', spacingX: 12, spacingY: 12 }),
    comp(ItemGrid, { perRow, room, itemComponentName: 'ItemIcon' }),
    itemIcon('cell', {}, { touchEnabled: true }),
  );

/** An `ItemNeedIcon`: a small picture with the amount beside it. */
export const needIcon = (name: string, props: NodeProps = {}, fields: Fields<ItemNeedIcon> = {}): PrefabNode =>
  node(
    name,
    { size: [0, 44], ...props },
    row(6),
    comp(ItemNeedIcon, {
      iconSprite: ref(`${name}Icon`, GameSprite),
      numRich: ref(`${name}Num`, RichText),
      touchable: true,
      ...fields,
    }),
    node(`${name}Icon`, { size: [40, 40] }, sprite()),
    node(`${name}Num`, { color: PALE }, comp(RichText, { fontSize: 24 })),
  );

/** A `CostNeedItem`: a whole icon, with the amounts below it. */
export const costNeed = (name: string, props: NodeProps = {}): PrefabNode =>
  node(
    name,
    { size: [110, 146], ...props },
    comp(CostNeedItem, { icon: ref(`${name}Icon`, ItemIcon), costTxt: ref(`${name}Txt`, RichText) }),
    itemIcon(`${name}Icon`, { at: [0, 18] }),
    node(`${name}Txt`, { at: [0, -56], color: PALE }, comp(RichText, { fontSize: 22 })),
  );

/** An `ItemCountIcon`: only the picture, with the amount in its corner. */
export const countIcon = (name: string, props: NodeProps = {}): PrefabNode =>
  node(
    name,
    { size: [88, 88], ...props },
    sprite(),
    comp(ItemCountIcon, { icon: ref(name, GameSprite), num: ref(`${name}Num`, GameLabel) }),
    outlined(`${name}Num`, '', { at: [42, -32], anchor: [1, 0.5], fontSize: 22 }),
  );

/** An `ItemTagItem`. */
export const tagItem = (name: string, props: NodeProps = {}): PrefabNode =>
  node(
    name,
    { size: [110, 140], ...props },
    comp(ItemTagItem, {
      item: ref(`${name}Item`, ItemIcon),
      icon: ref(`${name}Tag`, GameSprite),
      left: ref(`${name}Left`, GameLabel),
    }),
    itemIcon(`${name}Item`, { at: [0, 15] }, { touchEnabled: true }),
    node(`${name}Tag`, { at: [-30, 52] }, comp(GameSprite)),
    outlined(`${name}Left`, '', { at: [0, -56], size: [110, 28], fontSize: 20 }),
  );

/** An `EffectIconItem`: the thing, and over it what tells that it is chosen, locked or shining. */
export const effectIcon = (name: string, props: NodeProps = {}): PrefabNode =>
  node(
    name,
    { size: [110, 110], ...props },
    comp(EffectIconItem, {
      effect: ref(`${name}Effect`, SpinePlayer),
      lockNode: ref(`${name}Lock`),
      bindings: [
        bind(`${name}Item`, ItemIcon, 'vo'),
        bind(`${name}Item`, ItemIcon, 'grey'),
        bind(`${name}Chosen`, GameSprite, 'frame'),
        bind(`${name}Text`, GameLabel, 'text'),
      ],
    }),
    itemIcon(`${name}Item`, {}, { touchEnabled: true }),
    node(`${name}Effect`, comp(SpinePlayer)),
    node('top', node(`${name}Chosen`, comp(GameSprite)), outlined(`${name}Text`, '', { at: [0, -70], fontSize: 20 })),
    node(`${name}Lock`, { active: false, at: [34, 34], scale: 0.6 }, picture('ui/common/lock')),
  );
