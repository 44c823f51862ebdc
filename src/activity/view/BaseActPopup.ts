import { TimeMgr } from '../../core/time/TimeMgr';
import type { Label } from '../../engine/components/Label';
import { PopupView } from '../../ui/view/PopupView';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import type { ActInfo } from '../ActInfo';
import { ActModule } from '../ActModule';
import { ActRegistry } from '../ActRegistry';
import { ActCountdown } from './ActCountdown';
import { type ActArgs, type ActResult, applyResult, showTitle } from './actWindow';

/** Base of the pop-ups of activities. Like a `BaseActView`, each listens to what it needs. */
export abstract class BaseActPopup<
  Config = unknown,
  Data extends object = Record<string, unknown>,
  Args extends ActArgs = ActArgs,
> extends PopupView<Args> {
  /** The activity's id. */
  code = 0;
  private readonly countdown = new ActCountdown();

  get info(): ActInfo<Config> | undefined {
    return ActModule.Ins.getInfo<Config>(this.code);
  }

  get data(): Data | undefined {
    return ActModule.Ins.getData<Data>(this.code);
  }

  override refresh(args?: Args): void {
    super.refresh(args);
    this.code = args?.actId ?? this.code;
  }

  protected override onHide(): void {
    super.onHide();
    this.stopCountdown();
  }

  protected onDataUpdate(_: ActModule, [id]: [id?: number]): void {
    if (id === this.code) this.refresh();
  }

  protected onActionResult(_: ActModule, result: ActResult): void {
    applyResult(this.code, result);
  }

  /** An activity that is listed nowhere leaves the picture of the prefab. */
  protected setTitleImage(sprite: GameSprite): void {
    if (ActRegistry.Ins.getEntry(this.code)) showTitle(this.code, sprite);
  }

  /** The activity's name as a text. */
  protected setDesTitle(label: Label): void {
    label.string = ActRegistry.Ins.getEntryText(this.code, 'des_title');
  }

  /** Until the activity ends, in days and hours, then in hours and minutes. */
  protected startCountdown(label: Label): void {
    this.countdown.start(this.code, label, left => TimeMgr.Ins.formatDuration(left));
  }

  protected stopCountdown(): void {
    this.countdown.stop();
  }
}
