import { BaseManager } from '../base/BaseManager';
import { EnumUtil } from '../base/EnumUtil';
import { RegisterClass } from '../base/RegisterClass';
import { single } from '../base/single';
import { Dictionary } from '../collections/Dictionary';
import { CurrencyType } from '../enums/CurrencyType';

/** How much the player has of each currency. A change of one is announced by its id, and carries no value. */
@RegisterClass('RoleCounterStore')
export class RoleCounterStore extends BaseManager {
  static get Ins() {
    return single(RoleCounterStore);
  }

  private readonly counters = new Dictionary<CurrencyType, number>();

  getCounter(id: CurrencyType): number {
    return this.counters.getByKey(id) ?? 0;
  }

  setCounter(id: CurrencyType, value: number | bigint): void {
    this.counters.overlay(id, Number(value));
    this.emit(id);
  }

  /** The server's list begins with id 1. Afterwards all currencies are announced, whether they were in it or not. */
  fillCounters(record: { currencies?: readonly (number | bigint)[] } | null | undefined): void {
    if (!record?.currencies?.length) return;
    record.currencies.forEach((value, i) => {
      this.setCounter(i + 1, value);
    });
    for (const id of EnumUtil.keys(CurrencyType)) this.emit(id);
  }

  override onLogout(): void {
    this.counters.clear();
  }
}
