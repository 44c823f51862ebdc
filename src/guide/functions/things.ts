/*
 * Answers formulas about items, tasks and talismans. Amounts and costs come from modules and
 * tables, while the tab, the cell and the animation are asked of a view, with a fallback for when
 * it is not there.
 */
import { BagModule } from '../../bag/BagModule';
import { TalismanTable } from '../../bag/talisman/TalismanTable';
import type { TalismanView } from '../../bag/talisman/TalismanView';
import type { TaskKind } from '../../bag/task/TaskEnum';
import { TaskModule } from '../../bag/task/TaskModule';
import type { BagView } from '../../bag/window/BagView';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { UIMgr } from '../../ui/view/UIMgr';
import { type GuideFunctions, toNumber } from './GuideFunctions';

const talismans = () => UIMgr.Ins.getView('TalismanView') as TalismanView | undefined;
const bag = () => UIMgr.Ins.getView('BagView') as BagView | undefined;

/** What the player owns, and tasks that bring more. */
export const thingFunctions: GuideFunctions = {
  itemCount: ([code]) => BagModule.Ins.itemCount(toNumber(code)),
  /** Kind, code and number, as often as needed. */
  canAfford(args) {
    const numbers = args.map(toNumber);
    // Positions 0, 3, 6 and so on each start a cost of three numbers. Six arguments give the
    // slices at 0 and 3; the empty arrays in between vanish in `flatMap`.
    const costs = numbers.flatMap((_, i) => (i % 3 ? [] : [numbers.slice(i, i + 3)]));
    return EntityFactory.Ins.checkCost(costs);
  },
  taskClaimable: ([kind]) => TaskModule.Ins.hasClaimable(toNumber(kind) as TaskKind),

  bagTab: () => bag()?.currentTab() ?? -1,
  bagItemIndex: ([code]) => bag()?.indexOfCode(toNumber(code)) ?? -1,

  // A code without a row, or a row without a cost, counts as not affordable.
  talismanAffordable: ([code]) => TalismanTable.get(toNumber(code))?.consume?.checkCost() ?? false,
  talismanAnimating: () => talismans()?.isAnimating() ?? false,
  // The value of the argument does not matter, even 0 will do; without one there is no target.
  talismanButton: ([isAsked]) => (isAsked === undefined ? undefined : talismans()?.gateNode()),
};
