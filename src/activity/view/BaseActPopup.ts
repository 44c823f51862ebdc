import { TimeMgr } from '../../core/time/TimeMgr';
import type { Label } from '../../engine/components/Label';
import { PopupView } from '../../ui/view/PopupView';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import type { ActInfo } from '../ActInfo';
import { ActModule } from '../ActModule';
import { ActRegistry } from '../ActRegistry';
import { type ActArgs, ActWindow } from './ActWindow';

/** Base of the pop-ups of activities. */
export abstract class BaseActPopup<
  Config = unknown,
  Data extends object = Record<string, unknown>,
  Args extends ActArgs = ActArgs,
> extends ActWindow(PopupView)<Args> {
  get info(): ActInfo<Config> | undefined {
    return ActModule.Ins.getInfo<Config>(this.code);
  }

  get data(): Data | undefined {
    return ActModule.Ins.getData<Data>(this.code);
  }

  /** An activity that is listed nowhere leaves the picture of the prefab. */
  protected override setTitleImage(sprite: GameSprite, index = 0): void {
    if (ActRegistry.Ins.getEntry(this.code)) super.setTitleImage(sprite, index);
  }

  /** The activity's name as a text. */
  protected setDesTitle(label: Label): void {
    label.string = ActRegistry.Ins.getEntryText(this.code, 'des_title');
  }

  /** Until the activity ends, in days and hours, then in hours and minutes. */
  protected startCountdown(label: Label): void {
    this.countdown.start(this.code, label, left => TimeMgr.Ins.formatDuration(left));
  }
}
