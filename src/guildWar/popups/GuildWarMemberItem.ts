import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { NumFormat } from '../../core/text/NumFormat';
import { EntityType } from '../../data/EntityType';
import { field } from '../../engine/fields';
import { GuildPosition } from '../../guild/GuildEnum';
import { GuildModule } from '../../guild/GuildModule';
import type { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { RoleModule } from '../../player/RoleModule';
import type { ColorBtn } from '../../ui/common/button/ColorBtn';
import type { ItemGrid } from '../../ui/common/item/ItemGrid';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { LaneType } from '../GuildWarConst';
import { GuildWarModule } from '../GuildWarModule';
import { GuildWarModuleEventType } from '../GuildWarModuleEventType';
import type { SRouteUnit } from '../GuildWarMsg';
import { GuildWarProxy } from '../GuildWarProxy';

export interface RouteMemberData {
  /** In the order in which they fight, from 1. */
  index: number;
  lane: LaneType;
  unit: SRouteUnit;
}

const isOfficer = () => (GuildModule.Ins.selfMember?.position ?? GuildPosition.None) >= GuildPosition.ViceMaster;

/** A member on a lane. Officers move everybody, the others only themselves, and only to another lane. */
@RegisterClass('GuildWarMemberItem')
export class GuildWarMemberItem extends BaseItem<RouteMemberData> {
  @field head!: HeadIconComponent;
  @field name_lb!: GameLabel;
  @field placeLb!: GameLabel;
  @field powerLb!: GameLabel;
  @field heroes!: ItemGrid;
  @field up_btn!: ColorBtn;
  @field dispatchBtn!: ColorBtn;

  override onLoad(): void {
    super.onLoad();
    this.head.interactive = false;
  }

  override onEnable(): void {
    super.onEnable();
    this.listen(this.up_btn, TouchEventType.Click, this.moveUp);
    this.listen(this.dispatchBtn, TouchEventType.Click, () => {
      if (isOfficer() || this.isOwn) GuildWarModule.Ins.emit(GuildWarModuleEventType.DispatchMenu, this);
      else toast.show('暂无权限');
    });
  }

  override onRefresh(): void {
    const { index, unit } = this.data;
    this.head.data = { base: unit.role };
    this.name_lb.string = unit.role?.name ?? '';
    this.placeLb.string = String(index);
    this.powerLb.string = NumFormat.formatNum(unit.role?.power, '战力 ');
    this.heroes.things = unit.heroes?.map(hero => ({
      kind: EntityType.Hero,
      code: hero.code,
      num: 1,
      originData: hero,
    }));
    this.up_btn.node.active = isOfficer() && index > 1;
    this.dispatchBtn.node.active = isOfficer() || this.isOwn;
  }

  private get isOwn(): boolean {
    return this.data.unit.role?.roleId === RoleModule.Ins.info?.roleId;
  }

  private moveUp(): void {
    const { index, unit } = this.data;
    if (isOfficer()) GuildWarProxy.Ins.reorder({ roleId: unit.role?.roleId, position: index - 1 });
    else toast.show('暂无权限');
  }
}
