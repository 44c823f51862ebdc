import { EntityWayTable } from '../tables/EntityWayTable';

export class ItemWayUtil {
  /** Ids of the ways in which an entity can be got. */
  static getWays(code: number, kind: number): number[] {
    return EntityWayTable.store.find(row => row.code === code && row.kind === kind)?.way ?? [];
  }
}
