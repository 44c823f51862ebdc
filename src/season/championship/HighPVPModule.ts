import { BaseManager } from '../../core/base/BaseManager';
import { RegisterClass } from '../../core/base/RegisterClass';
import { RegisterManager } from '../../core/base/RegisterManager';
import { single } from '../../core/base/single';

/** What `HighPVPModule` announces. */
export enum HighPVPModuleEventType {
  HiddenTeamsChanged = 1,
}

/** The championship. It has not begun yet. */
@RegisterManager
@RegisterClass('HighPVPModule')
export class HighPVPModule extends BaseManager {
  static get Ins() {
    return single(HighPVPModule);
  }

  /** Opponents don't see who stands in the team. */
  isHiddenTeam(_teamId: number): boolean {
    return false;
  }

  /** The server decides. */
  toggleHiddenTeam(_teamId: number): void {}
}
