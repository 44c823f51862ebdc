import { listOf } from '../../../core/base/readJson';
import type { AnyClass } from '../../../engine/registry';
import { ActModule } from '../../ActModule';
import type { AnyActListWindow } from '../../view/ActListWindow';
import type { ActRewardRow } from '../../view/ActRewardStateItem';
import { roundOf, type TaskClaim, type TaskConfig, type TaskData } from './roundTasks';
import { withClaim } from './withClaim';

/** What windows and pop-ups with tasks in rounds share: the next round comes when all of the last is claimed. */
export function RoundTaskWindow<Base extends AnyClass<AnyActListWindow>>(base: Base) {
  abstract class RoundTaskWindow extends base {
    protected get config(): TaskConfig | undefined {
      return ActModule.Ins.getInfo<TaskConfig>(this.code)?.config ?? undefined;
    }

    protected get progressData(): TaskData | undefined {
      return ActModule.Ins.getData<TaskData>(this.code);
    }

    /** How many rounds the player is told of. */
    protected roundsInSight([rounds]: TaskConfig, _done: number): number {
      return rounds;
    }

    protected override buildListData(): readonly ActRewardRow[] {
      const { config, progressData } = this;
      if (!config || !progressData) return [];
      const { done, rows } = roundOf(config, progressData);
      const [first, second] = listOf(config[2]).map(([kind, code]) => ({ kind, code }));
      if (config[0] > 1) this.showProgress(done, this.roundsInSight(config, done));
      else if (first && second) this.showOwnedPair(first, second);
      else if (first) this.showOwned(first);
      return withClaim(rows, code => this.act<TaskClaim>({ code }));
    }
  }
  return RoundTaskWindow;
}
