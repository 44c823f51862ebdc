import { RegisterClass } from '../../core/base/RegisterClass';
import { RoleCounterStore } from '../../core/storage/RoleCounterStore';
import { EntityType } from '../../data/EntityType';
import { type CurrencyRow, CurrencyTable } from '../../data/tables/CurrencyTable';
import { EntityDecorator } from './EntityFactory';
import { EntityHolder } from './EntityHolder';
import { ItemEntity } from './ItemEntity';
import { RewardDecorator } from './RewardParser';

/** A currency, by `CurrencyType`. */
@EntityDecorator(EntityType.Currency)
@RegisterClass('CurrencyEntity')
export class CurrencyEntity extends ItemEntity {
  override get config(): CurrencyRow {
    const { kind, code } = this;
    return this.found(CurrencyTable.store.find(row => row.kind === kind && row.code === code));
  }

  override get description(): string {
    return this.config.desc;
  }

  override get stackable(): boolean {
    return true;
  }

  override get hasNum(): number {
    return RoleCounterStore.Ins.getCounter(this.code);
  }
}

@RewardDecorator(EntityType.Currency)
@RegisterClass('CurrencyRewardParser')
export class CurrencyRewardParser extends EntityHolder {
  protected override add(): void {
    this.change(1);
  }

  protected override take(): void {
    this.change(-1);
  }

  private change(sign: 1 | -1): void {
    const { code, num } = this.entity!;
    const { Ins: counters } = RoleCounterStore;
    counters.setCounter(code, counters.getCounter(code) + sign * num);
  }
}
