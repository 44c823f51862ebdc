import { ResPath } from '../core/res/ResPath';
import { assetFolders } from '../core/settings';
import { Switch } from '../data/SwitchKey';
import { ModelSwapTable } from '../data/tables/ModelSwapTable';
import { SDKMgr } from '../platform/SDKMgr';

/** The skeleton of a hero's model. The servers may switch to other looks for some of them. */
export function heroModelPath(model: string): string {
  const file = `${model}/${model}`;
  const isSwapped = SDKMgr.Ins.getSwitch(Switch.RemoteModels, 0) && ModelSwapTable.get(model);
  return isSwapped ? assetFolders.remoteModel + file : ResPath.modelPath(file);
}
