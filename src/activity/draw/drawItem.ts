import type { Thing } from '../../bag/item/ItemTable';
import { EntityType } from '../../data/EntityType';

/** What one draw costs in the previews and in the world, whatever is drawn. */
export const drawItem: Thing = [EntityType.Item, 30000340, 1];
