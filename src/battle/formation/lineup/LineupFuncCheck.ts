import { FunctionOpenMgr } from '../../../core/open/FunctionOpenMgr';
import { SlotFeature } from '../../../data/GameConst';

export const LineupFuncCheck = {
  /** The player may keep that line-up. `showTip` tells them why not. */
  isOpen(teamId: number, showTip = false): boolean {
    const feature = SlotFeature[teamId];
    return !teamId || (feature !== undefined && FunctionOpenMgr.Ins.checkOpen(feature, showTip).allow);
  },
};
