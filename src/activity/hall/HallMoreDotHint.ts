import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ListViewEnum } from '../../core/enums/ListViewEnum';
import { field } from '../../engine/fields';
import { RoleModule } from '../../player/RoleModule';
import { RoleModuleEventType } from '../../player/RoleModuleEventType';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import type { ScrollListView } from '../../ui/list/ScrollListView';
import { ActModule } from '../ActModule';
import { ActModuleEventType } from '../ActModuleEventType';
import type { HallTabItem } from './HallTabItem';

/** Its node shows while one of the tabs that lie behind the edge of the list has a red dot. */
@RegisterClass('HallMoreDotHint')
export class HallMoreDotHint extends BaseComponent {
  @field list!: ScrollListView<HallTabItem>;

  override onEnable(): void {
    super.onEnable();
    this.check();
    this.list.on(ListViewEnum.CellsBuilt, this.check, this);
    ActModule.Ins.on(ActModuleEventType.DataUpdated, this.check, this);
    RoleModule.Ins.on(RoleModuleEventType.VipChanged, this.check, this);
  }

  override onDisable(): void {
    super.onDisable();
    this.list.off(ListViewEnum.CellsBuilt, this.check, this);
    ActModule.Ins.off(ActModuleEventType.DataUpdated, this.check, this);
    RoleModule.Ins.off(RoleModuleEventType.VipChanged, this.check, this);
  }

  private check(): void {
    const { items, endIndex } = this.list;
    const hidden = endIndex > 0 ? items.slice(endIndex) : [];
    this.node.opacity = hidden.some(tab => RedDotMgr.Ins.hasDot(tab.notice!)) ? 255 : 0;
  }
}
