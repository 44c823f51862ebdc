import { Sprite } from '../../../engine/components/Sprite';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../../engine/prefab';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { layoutList } from '../../../ui/prefabs/lists';
import { picture } from '../../../ui/prefabs/pictures';
import { outlined } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ActLoginDayItem, DAY_GAP, DAY_SIZE } from './ActLoginDayItem';

const { width, height } = DAY_SIZE;

/** The day `bigDay` takes two places. */
export const dayCell = (type: typeof ActLoginDayItem, bigDay = 7): PrefabNode =>
  node(
    'day',
    { size: [width, height] },
    comp(GameSprite, { type: 'sliced', sizeMode: 'custom' }),
    comp(type, {
      touchable: true,
      bigDay,
      bg: ref('day', GameSprite),
      dayTxt: ref('dayTxt', GameLabel),
      prize: ref('prize', ItemIcon),
      itemName: ref('itemName', GameLabel),
      getImg: ref('getImg', Sprite),
    }),
    outlined('dayTxt', '', { fontSize: 24 }),
    itemIcon('prize'),
    outlined('itemName', '', { size: [width - 12, 28], fontSize: 20 }),
    node('getImg', { scale: 0.9 }, picture('ui/common/got')),
  );

/** The list `name` of days with their rewards. `type` is what lies on each of them. */
export const dayRewards = (name: string, props: NodeProps, type = ActLoginDayItem): PrefabNode =>
  layoutList(
    name,
    { size: [4 * width + 3 * DAY_GAP, 0], ...props },
    { type: 'grid', spacingX: DAY_GAP, spacingY: DAY_GAP },
    dayCell(type),
  );
