import { BagModule } from '../bag/BagModule';
import { ItemSubType } from '../bag/item/ItemSubType';
import { ItemTable } from '../bag/item/ItemTable';
import { RedDotKey } from '../data/RedDotKey';
import { RedDotMgr } from '../ui/common/reddot/RedDotMgr';
import type { FishingModule } from './FishingModule';
import { FishingModuleEventType } from './FishingModuleEventType';

/** Follows the baits in the player's bag. */
export class Baits {
  private codes: readonly number[] = [];
  private _hasNew = false;

  constructor(private readonly fishing: FishingModule) {}

  watch(): void {
    const rows = ItemTable.store.getValues().filter(({ kind }) => kind === ItemSubType.FishBait);
    this.codes = rows.toArray().map(({ id }) => id);
    for (const code of this.codes) BagModule.Ins.watchItem(code, this.onChange, this);
  }

  unwatch(): void {
    for (const code of this.codes) BagModule.Ins.unwatchItem(code, this.onChange, this);
    this._hasNew = false;
  }

  /** There is one that the player hasn't looked at. */
  get hasNew(): boolean {
    return this._hasNew;
  }

  set hasNew(hasNew: boolean) {
    this._hasNew = hasNew;
    RedDotMgr.Ins.refreshDot(RedDotKey.FishBaitNew);
  }

  private onChange(_bag: object, [code, change, isNew]: [code: number, change: number, isNew?: boolean]): void {
    if (change > 0 && isNew) this.hasNew = true;
    if (code === this.fishing.info?.bait) this.fishing.emit(FishingModuleEventType.BaitCountChanged, code);
  }
}
