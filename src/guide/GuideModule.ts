import { BaseManager } from '../core/base/BaseManager';
import { RegisterClass } from '../core/base/RegisterClass';
import { RegisterManager } from '../core/base/RegisterManager';
import { single } from '../core/base/single';

/** What the player may not do during a step of the tutorial. */
export enum GuideLockType {
  /** Only one hero of a team can be dragged, and to one place. */
  DragLock = 1,
}

/** The tutorial. It has no steps yet. */
@RegisterManager
@RegisterClass('GuideModule')
export class GuideModule extends BaseManager {
  static get Ins() {
    return single(GuideModule);
  }

  /** The step that the player is at. */
  activeStep(): { lockBits: number } | undefined {
    return undefined;
  }
}
