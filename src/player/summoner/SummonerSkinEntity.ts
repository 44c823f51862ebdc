import { RegisterClass } from '../../core/base/RegisterClass';
import { Logger } from '../../core/log/Logger';
import { ResPath } from '../../core/res/ResPath';
import { EntityType } from '../../data/EntityType';
import { SummonerSkinTable } from '../../data/tables/SummonerSkinTable';
import { type HeroModelRow, HeroModelTable } from '../../hero/HeroModelTable';
import { EntityDecorator } from '../../net/entity/EntityFactory';
import type { EntityRecord } from '../../net/entity/ItemEntity';
import { UniqueEntity } from '../../net/entity/UniqueEntity';
import type { SummonerSkin } from '../../net/records/Summoner';
import { SkinModule } from './SkinModule';

/** Codes that the log has named. */
const unknownLooks = new Set<number>();

/** 时装: a skin of the player's own figure as a thing, for icons and lists of rewards. */
@EntityDecorator(EntityType.SummonerSkin)
@RegisterClass('SummonerSkinEntity')
export class SummonerSkinEntity extends UniqueEntity {
  /** Nothing for one that the player doesn't have. */
  bagEntry?: SummonerSkin;

  override init(record: EntityRecord): void {
    super.init(record);
    this.bagEntry = SkinModule.Ins.getSkin(this.uuid);
  }

  override get config() {
    return SummonerSkinTable.get(this.code);
  }

  /** The server may be newer than our tables. */
  private get look(): HeroModelRow | undefined {
    const { code } = this;
    const look = HeroModelTable.get(code);
    if (!look && !unknownLooks.has(code)) Logger.error(`The skin ${code} has no look`);
    if (!look) unknownLooks.add(code);
    return look;
  }

  override get name(): string {
    return this.look?.name ?? '';
  }

  override get icon(): string {
    const picture = this.look?.portrait;
    return picture ? ResPath.iconPath(picture) : '';
  }

  protected override get isOwned(): boolean {
    return this.bagEntry !== undefined;
  }
}
