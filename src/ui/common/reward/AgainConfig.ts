import type { Cost } from '../button/ColorCostBtn';
import type { CostEntry } from '../cost/CostList';

/** Of the summons: while it is set, their reward window presents no heroes that items stand for. */
export const SUMMON_TOGGLE_KEY = 'SummonSkipAnim';

/** How the window of obtained rewards offers another draw. */
export interface AgainConfig {
  /** Under which a tick is kept, as the only element of a list. Without it there is nothing to tick. */
  toggleKey?: string;
  onToggle?(isChecked: boolean): void;
  /** Captions of the two buttons; one without a caption is hidden. */
  getTip1?(): string;
  getTip2?(): string;
  /** What one draw costs. */
  onceCost?(): Cost | undefined;
  /** Whether ten draws cost anything: ten times as much then. */
  tenCost?(): Cost | undefined;
  /** What the player has for it. */
  costListData?(): readonly CostEntry[] | undefined;
  /** Once or ten times. The feature closes the window itself. */
  drawAgain?(times: 1 | 10): void;
}
