import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { FunctionOpenMgr } from '../../../core/open/FunctionOpenMgr';
import { ResPath } from '../../../core/res/ResPath';
import type { FeatureId } from '../../../data/FeatureId';
import { SDKMgr } from '../../../platform/SDKMgr';
import { UIMgr } from '../../../ui/view/UIMgr';
import { BTN_ID } from '../BTN_ID';
import { type MainBtnEntry, MainBtnRegistry } from '../MainBtnRegistry';

type ButtonName = Exclude<keyof typeof BTN_ID, number>;

/** Each node is called like its `BTN_ID`, unless the entry has a name of its own. */
export function addButtons(entries: { [name in ButtonName]?: MainBtnEntry }): void {
  for (const name of Object.keys(entries) as ButtonName[]) {
    MainBtnRegistry.btnConfigs[BTN_ID[name]] = { name, ...entries[name]! };
  }
}

export const iconOf = (name: string): string => ResPath.uiPath(`main/btn_${name}`);

export const isAllowed = (feature: FeatureId): boolean => FunctionOpenMgr.Ins.checkOpen(feature, false).allow;

/** Some platforms do without the function. */
export const isOffered = (feature: FeatureId): boolean => !SDKMgr.Ins.isFuncHidden(feature) && isAllowed(feature);

export const open = (view: string, args?: unknown) => () => {
  UIMgr.Ins.open(view, ViewLayerType.Window, args);
};
