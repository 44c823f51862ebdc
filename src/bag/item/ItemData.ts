import { RegisterClass } from '../../core/base/RegisterClass';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { EntityType } from '../../data/EntityType';
import { EntityDecorator } from '../../net/entity/EntityFactory';
import { IconClickType } from '../../net/entity/IconClickType';
import { type EntityRecord, type IconPlace, ItemEntity } from '../../net/entity/ItemEntity';
import type { BagEntry } from '../BagEntry';
import { BagModule } from '../BagModule';
import { ShopEntry } from '../shop/ShopEntry';
import { ItemSubType } from './ItemSubType';
import { type ComposeEffect, type ItemEffect, type ItemRow, ItemTable, type Thing } from './ItemTable';
import { ItemUseMode } from './ItemUseMode';

/** An item as icons, rewards, costs and pop-ups see it. */
@EntityDecorator(EntityType.Item)
@RegisterClass('ItemData')
export class ItemData extends ItemEntity {
  /** Where it lies in the player's bag, if the record says so. */
  bagEntry?: BagEntry;
  /** Among obtained things it looks like the hero that it stands for. */
  showAsHero = false;

  override init(record: EntityRecord): void {
    super.init(record);
    this.bagEntry = record.uuid ? BagModule.Ins.getItem(record.uuid) : undefined;
    this.showAsHero = false;
  }

  override get config(): ItemRow {
    return this.found(ItemTable.get(this.code));
  }

  override get description(): string {
    return this.config.desc;
  }

  /** Of all its pieces, whenever they expire. */
  override get hasNum(): number {
    return BagModule.Ins.itemCount(this.code);
  }

  override get stackable(): boolean {
    return true;
  }

  /** Server seconds; 0 never. */
  get expireAt(): number {
    return this.bagEntry?.expireAt ?? 0;
  }

  /** As the table has it. */
  get itemParams(): ItemEffect {
    return this.config.effect ?? [];
  }

  /** What comes out of it: of a pack everything in it, of pieces what they make. */
  get contents(): readonly Thing[] {
    const things = isList(this.itemParams) ? this.itemParams : (this.itemParams.pool ?? []);
    return things.filter(isThing);
  }

  /** A pack out of which the player chooses what they want when they use it. */
  get isChoicePack(): boolean {
    const { kind, useMode } = this.config;
    return kind === ItemSubType.ChoicePack && useMode === ItemUseMode.Direct;
  }

  /** A pack with only one thing leaves no choice. */
  get isChoice(): boolean {
    return this.isChoicePack && this.contents.length > 1;
  }

  /** How many of it make one of something else. */
  get need(): number {
    return (!isList(this.itemParams) && this.itemParams.need) || 1;
  }

  /** The skin that it unlocks. */
  get skin(): readonly [kind: number, code: number] | undefined {
    const { itemParams } = this;
    if (!isList(itemParams) || itemParams.length !== 2) return undefined;
    const [kind, code] = itemParams;
    return (kind === EntityType.HeroSkin || kind === EntityType.SummonerSkin) && typeof code === 'number'
      ? [kind, code]
      : undefined;
  }

  /** Without an icon that says how, everything about it. */
  override showTip(clickType = IconClickType.Panel, place?: IconPlace): void {
    super.showTip(clickType, place);
  }

  override lockText(): string {
    const { allow, ext } = FunctionOpenMgr.Ins.checkOpen(this.config.funcId, false);
    return allow ? '' : (ext.tip ?? '').replaceAll('解锁', '可使用');
  }

  /** Offers as many as are missing. */
  override quickBuy(): void {
    const { shopItemId } = this.config;
    if (shopItemId) ShopEntry.Ins.openGoods(shopItemId, Math.max(1, this.num - this.hasNum));
  }
}

const isList = (effect: ItemEffect): effect is Exclude<ItemEffect, ComposeEffect> => Array.isArray(effect);
const isThing = (entry: unknown): entry is Thing => Array.isArray(entry) && entry.length === 3;
