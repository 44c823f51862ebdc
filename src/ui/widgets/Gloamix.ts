import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { toast } from '../../core/open/toast';
import { drivers } from '../../engine/drivers';
import type { NodeTouchEvent } from '../../engine/input/NodeTouchEvent';
import { DoubleTap } from './DoubleTap';

/** Milliseconds. */
const BUSY_TOAST_PAUSE = 250;

/** What views, buttons and the main state share. */
@RegisterClass('Gloamix')
export class Gloamix {
  static get Ins() {
    return single(Gloamix);
  }

  /** When the player was last asked to wait, in milliseconds since 1970. */
  busyToastAt = 0;
  private readonly loaders = new Set<object>();
  /** Nothing was loading when the last tap came. All buttons around it hear of it, also when its view is on its way. */
  private isTapInTime = true;

  /** A view's prefab is on its way: until it is there, buttons and tabs do nothing. */
  get viewLoading(): boolean {
    return this.loaders.size > 0;
  }

  /** Whoever begins must end, also when the load fails or is cancelled. */
  beginLoading(loader: object): void {
    this.loaders.add(loader);
  }

  endLoading(loader: object): void {
    this.loaders.delete(loader);
  }

  /** Before anybody hears of it. */
  noteTap(): void {
    this.isTapInTime = !this.viewLoading;
  }

  /** While a view loads, the player is asked to wait; but not for what the tap itself, or a double tap, has just opened. */
  refuses(touch: NodeTouchEvent): boolean {
    const isInTime = touch.type === 'touch-start' ? !this.viewLoading : this.isTapInTime;
    if (!isInTime && !DoubleTap.Ins.isRepeat(touch)) this.askToWait();
    return !isInTime;
  }

  /** For a tap that comes too early. The next ones are not answered at once. */
  askToWait(): void {
    const now = drivers.clock.now();
    if (now - this.busyToastAt < BUSY_TOAST_PAUSE) return;
    this.busyToastAt = now;
    toast.show('正在加载，请稍候');
  }
}
