import { EntityConfigUtil } from '../../../net/entity/EntityConfigUtil';
import type { EntityRecord } from '../../../net/entity/ItemEntity';

/** The same things together, for lists of icons. */
export const totalOf = (things: readonly (readonly number[])[]): EntityRecord[] =>
  EntityConfigUtil.toEntityRecords(EntityConfigUtil.mergeTriples([], things));
