import { JsonUtil } from '../../core/base/JsonUtil';
import { List } from '../../core/collections/List';
import { Logger } from '../../core/log/Logger';
import { EntityValue } from './EntityValue';
import type { ItemEntity } from './ItemEntity';

/** Things in the order in which they are shown. */
export class RewardList {
  readonly entites = new List<ItemEntity>();

  get length(): number {
    return this.entites.length;
  }

  add(entity: ItemEntity): void {
    this.entites.add(entity);
  }

  /** Adds up what is stackable and there already. */
  addList(other: RewardList): void {
    for (const entity of other.entites) {
      const known = entity.stackable && this.find(entity.kind, entity.code);
      if (known) known.addNum(entity.num);
      else this.add(entity);
    }
  }

  find(kind: number, code: number): ItemEntity | undefined {
    return (
      this.entites.get(this.entites.findIndex(entity => entity.kind === kind && entity.code === code)) ?? undefined
    );
  }
}

/** From JSON: [[kind, code, amount], …]; the server may write `{}` for none. A text that can't be read is an empty one. */
export function readEntries(text: string | null | undefined): EntityValue[] {
  try {
    const entries = JsonUtil.parse(text?.trim());
    return Array.isArray(entries) ? toValues(entries) : [];
  } catch (error) {
    Logger.error("A list of rewards or costs can't be read", text, error);
    return [];
  }
}

export const toValues = (entries: readonly unknown[]): EntityValue[] =>
  entries.map(EntityValue.parse).filter(value => value !== undefined);
