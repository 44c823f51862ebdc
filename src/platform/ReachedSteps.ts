import { Dictionary } from '../core/collections/Dictionary';
import { UserCacheMgr } from '../core/storage/UserCacheMgr';
import { FunnelStepType } from './FunnelStepType';

type Steps = Dictionary<number, boolean>;

const KEY = 'funnelSteps';
/** From here on it is known who plays. */
const FIRST_OF_PLAYER = FunnelStepType.GameConnect;

/** Remembers which steps were reached: before the login on this device, after it by this player. */
export class ReachedSteps {
  private deviceSteps?: Steps;
  private userSteps?: Steps;

  has(step: FunnelStepType): boolean {
    return this.stepsWith(step).contains(step);
  }

  mark(step: FunnelStepType): void {
    const steps = this.stepsWith(step).add(step, true);
    if (step >= FIRST_OF_PLAYER) UserCacheMgr.Ins.setData(KEY, steps);
    else UserCacheMgr.Ins.setGlobal(KEY, steps);
  }

  clear(): void {
    this.userSteps = undefined;
  }

  private stepsWith(step: FunnelStepType): Steps {
    if (step >= FIRST_OF_PLAYER) return (this.userSteps ??= UserCacheMgr.Ins.getData<Steps>(KEY) ?? new Dictionary());
    return (this.deviceSteps ??= UserCacheMgr.Ins.getGlobal<Steps>(KEY) ?? new Dictionary());
  }
}
