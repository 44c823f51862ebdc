import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { EntityType } from '../../data/EntityType';
import type { IconStyle } from '../../data/IconStyle';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import { EntityDecorator } from '../../net/entity/EntityFactory';
import { IconClickType } from '../../net/entity/IconClickType';
import type { ItemDisplayConfig } from '../../net/entity/ItemDisplayConfig';
import type { EntityRecord } from '../../net/entity/ItemEntity';
import { UniqueEntity } from '../../net/entity/UniqueEntity';
import type { Hero } from '../../net/records/Hero';
import type { Vehicle } from '../../net/records/Vehicle';
import { UIMgr } from '../../ui/view/UIMgr';
import { levelOfExp } from './bookRules';
import { type CelestialBookRow, CelestialBookTable } from './bookTables';
import { CelestialBookModule } from './CelestialBookModule';

/** A book that somebody has. */
export interface OwnedBook {
  book: Vehicle;
  /** Steps that its owner has taken in all. */
  bookExp: number;
  /** Who studies it, if it isn't one of the player's own heroes. */
  hero?: Hero;
}

@EntityDecorator(EntityType.CelestialBook)
@RegisterClass('CelestialBookEntity')
export class CelestialBookEntity extends UniqueEntity {
  /** Nothing for a book that nobody has yet. */
  owned?: OwnedBook;

  /** Books have no uuid: any stands for the player's own copy. */
  override init(record: EntityRecord): void {
    super.init(record);
    const own = this.uuid ? CelestialBookModule.Ins.getBook(this.code) : undefined;
    this.owned = (record.originData as OwnedBook | undefined) ?? (own && ownBook(own));
  }

  override get config(): CelestialBookRow | undefined {
    return CelestialBookTable.get(this.code);
  }

  override get name(): string {
    return this.config?.name ?? '天书';
  }

  protected override get isOwned(): boolean {
    return this.owned !== undefined;
  }

  override showTip(clickType = IconClickType.Detial): void {
    if (clickType === IconClickType.NoDetail || !this.owned) return;
    UIMgr.Ins.open('CelestialBookInfoPopup', ViewLayerType.Window, this.owned);
  }

  override displayConfig(style: IconStyle): ItemDisplayConfig {
    const config = super.displayConfig(style);
    if (!this.owned) return config;
    const { book, bookExp } = this.owned;
    config.level = levelOfExp(bookExp);
    config.starData = { starLevel: book.starLv, gap: EntityConfigUtil.starGap(book.starLv) };
    return config;
  }
}

/** One of the player's own, as windows about it take it. */
export const ownBook = (book: Vehicle): OwnedBook => ({ book, bookExp: CelestialBookModule.Ins.bookExp });
