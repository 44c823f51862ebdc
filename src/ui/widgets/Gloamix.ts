import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';

/** What views, buttons and the main state share. */
@RegisterClass('Gloamix')
export class Gloamix {
  static get Ins() {
    return single(Gloamix);
  }

  /** When a button last asked the player to wait, in milliseconds since 1970. */
  busyToastAt = 0;
  private readonly loaders = new Set<object>();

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
}
