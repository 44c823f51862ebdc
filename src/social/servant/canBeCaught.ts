import { OpenConditionType } from '../../core/enums/OpenConditionType';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { FeatureId } from '../../data/FeatureId';

/** Whether the function of spirit servants is open to somebody who has come so far in the adventure. */
export function canBeCaught(stage: number): boolean {
  const { condition, ext } = FunctionOpenMgr.Ins.checkOpen(FeatureId.FriendPet, false);
  if (!stage || condition === undefined) return stage > 0;
  return condition === OpenConditionType.Stage && stage > (ext.needValue ?? 0);
}
