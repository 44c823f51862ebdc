import { DataReloadEvent } from '../../boot/session/DataReload';
import { GameMgr } from '../../boot/session/GameMgr';
import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import type { EATYE } from '../../data/EATYE';
import { activityDotKey } from '../../data/RedDotKey';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { ColorBtn } from '../../ui/common/button/ColorBtn';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { ActModule } from '../ActModule';
import { ActModuleEventType } from '../ActModuleEventType';

const DOT = { x: 22, y: 22, scale: 0.85 };

/** Leads from a mode to its activity, with the level that the player has reached there. Seen while the activity runs. */
@RegisterClass('PassEntry')
export class PassEntry extends BaseComponent {
  @field act!: EATYE;
  @field button!: ColorBtn;
  @field level!: Label;
  private hasDot = false;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.button, TouchEventType.Click, () => ActModule.Ins.openAct(this.act));
    this.listen(ActModule.Ins, ActModuleEventType.DataUpdated, this.redraw);
    this.listen(GameMgr.Ins.reload, DataReloadEvent.Done, this.redraw); // who has come further may see it now
    this.hasDot = RedDotMgr.Ins.attachDot(activityDotKey(this.act), this.button.node, DOT);
    this.redraw();
  }

  override onDisable(): void {
    super.onDisable();
    if (this.hasDot) RedDotMgr.Ins.detachDot(activityDotKey(this.act));
  }

  private redraw(): void {
    this.button.node.active = ActModule.Ins.isOpen(this.act);
    this.level.string = String(ActModule.Ins.getData<{ level?: number }>(this.act)?.level ?? 0);
  }
}
