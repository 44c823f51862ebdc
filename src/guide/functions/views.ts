import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { UIMgr } from '../../ui/view/UIMgr';
import type { GuideFunctions } from './GuideFunctions';

const topWindow = () => UIMgr.Ins.getTopView(ViewLayerType.Window);

/** What the player has before them. */
export const viewFunctions: GuideFunctions = {
  viewShown: ([view]) => UIMgr.Ins.isShown(String(view)),
  /** No other window lies over it. */
  isTopWindow: ([view]) => (topWindow()?.name ?? view) === view,
  windowOpen: () => topWindow() !== undefined,

  openView([view, args]) {
    if (view) UIMgr.Ins.open(String(view), ViewLayerType.Window, args);
  },
};
