import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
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
  /** How many tabs the list shows, as long as it doesn't know itself. 0: there is no hint. */
  private _visibleCount = 0;

  set visibleCount(count: number) {
    if (count <= 0) return;
    this._visibleCount = count;
    this.check();
  }

  override onEnable(): void {
    super.onEnable();
    this.node.opacity = 0;
    this.list.node.on('scrolling', this.check, this);
    ActModule.Ins.on(ActModuleEventType.DataUpdated, this.check, this);
    RoleModule.Ins.on(RoleModuleEventType.VipChanged, this.check, this);
  }

  override onDisable(): void {
    super.onDisable();
    this.list.node.off('scrolling', this.check, this);
    ActModule.Ins.off(ActModuleEventType.DataUpdated, this.check, this);
    RoleModule.Ins.off(RoleModuleEventType.VipChanged, this.check, this);
    this.node.opacity = 0;
    this._visibleCount = 0;
  }

  private check(): void {
    const { items, endIndex } = this.list;
    const count = this._visibleCount;
    const hidden = count && items.length > count ? items.slice(endIndex > 0 ? endIndex : count) : [];
    this.node.opacity = hidden.some(tab => RedDotMgr.Ins.hasDot(tab?.notice ?? 0)) ? 255 : 0;
  }
}
