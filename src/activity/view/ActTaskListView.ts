import { TouchEventType } from '../../core/events/TouchEventType';
import { DAY } from '../../core/time/calendar';
import { TimeMgr } from '../../core/time/TimeMgr';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ActModule } from '../ActModule';
import { ActRegistry } from '../ActRegistry';
import { ActListWindow } from './ActListWindow';
import type { ActArgs } from './ActWindow';
import { BaseActView } from './BaseActView';

/** An activity that goes on for longer shows no end. */
const LONG = 60 * DAY;

/**
 * Base of activities in the hall that are a list: the window says what the rows are, and what their buttons do.
 * `actListPage` makes the prefab.
 */
export abstract class ActTaskListView<
  Config = unknown,
  Data extends object = Record<string, unknown>,
> extends ActListWindow(BaseActView)<Config, Data> {
  private readonly title = this.c('title', GameSprite);
  protected readonly extraText = this.c('extraText', GameLabel);
  protected readonly sideBtn = this.c('sideBtn', ColorBtn);
  protected readonly rewardBtn = this.c('rewardBtn', ColorBtn);
  /** Like `_funBuy`, of the other two buttons. */
  protected sideFun?: () => void;
  protected _rewFun?: () => void;

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.setTitleImage(this.title);
    const left = ActModule.Ins.getEndTime(this.code) - TimeMgr.Ins.serverTime();
    this.lb_time.node.active = Boolean(ActRegistry.Ins.getEntry(this.code)?.entrance) && left < LONG;
    if (this.lb_time.node.active) this.startCountdown(this.lb_time);
    else this.stopCountdown();
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.sideBtn, TouchEventType.Click, () => this.sideFun?.());
    this.listen(this.rewardBtn, TouchEventType.Click, () => this._rewFun?.());
  }

  protected override forget(): void {
    super.forget();
    this.extraText.string = '';
    this.sideBtn.node.active = this.rewardBtn.node.active = false;
    this.sideFun = this._rewFun = undefined;
  }
}
