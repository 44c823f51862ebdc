import { Layout } from '../../../engine/components/Layout';
import { RichText } from '../../../engine/components/RichText';
import { comp, type Fields, type NodeProps, node, type PrefabNode, ref } from '../../../engine/prefab';
import { iconButton } from '../../prefabs/buttons';
import { plate, sprite } from '../../prefabs/pictures';
import { GameSprite } from '../../widgets/GameSprite';
import { ColorBtn } from '../button/ColorBtn';
import { CostItemIcon } from './CostItemIcon';
import { CostList } from './CostList';

const HEIGHT = 44;

/** A `CostItemIcon`: the picture, the amount, and a plus where more can be bought. */
export const costIcon = (name: string, props: NodeProps = {}): PrefabNode =>
  node(
    name,
    { size: [0, HEIGHT], ...props },
    plate('ui/common/shade'),
    comp(Layout, { type: 'horizontal', resizeMode: 'container', spacingX: 6, paddingLeft: 6, paddingRight: 12 }),
    comp(CostItemIcon, {
      iconSprite: ref(`${name}Icon`, GameSprite),
      numRich: ref(`${name}Num`, RichText),
      plusBtn: ref(`${name}Plus`, ColorBtn),
    }),
    sprite(`${name}Icon`, { size: [40, 40] }),
    node(`${name}Num`, comp(RichText, { fontSize: 24 })),
    iconButton(`${name}Plus`, 'ui/common/btn_plus', { size: [34, 34] }),
  );

/** A `CostList`; it grows with the price. */
export const costList = (name: string, props: NodeProps = {}, fields: Fields<CostList> = {}): PrefabNode =>
  node(
    name,
    { size: [0, HEIGHT], ...props },
    comp(Layout, { type: 'horizontal', resizeMode: 'container' }),
    comp(CostList, { itemComponentName: 'CostItemIcon', ...fields }),
    costIcon(`${name}Cell`),
  );
