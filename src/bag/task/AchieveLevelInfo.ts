import { RedDotKey } from '../../data/RedDotKey';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { TaskModule } from './TaskModule';
import { TaskModuleEventType } from './TaskModuleEventType';
import type { AchieveLevel } from './TaskMsg';

/** The level that achievements bring, with a reward for each. */
export class AchieveLevelInfo {
  level = 1;
  /** Whose reward was taken, ascending. Nobody has to claim the first one. */
  claimedLevels: readonly number[] = [1];
  /** Points within the level. */
  exp = 0;

  update({ level, claimedLevels = [], exp }: AchieveLevel): void {
    this.level = level;
    this.claimedLevels = [...new Set([1, ...claimedLevels])].sort((a, b) => a - b);
    this.exp = exp;
    TaskModule.Ins.emit(TaskModuleEventType.AchieveLevelUpdated);
    RedDotMgr.Ins.refreshDot(RedDotKey.TaskOther);
  }
}
