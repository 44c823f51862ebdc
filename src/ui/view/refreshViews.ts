import { SubViewHost } from './SubViewHost';
import { UIMgr } from './UIMgr';

/** All that the player has was loaded anew: whatever is open shows it. */
export function refreshViews(): void {
  for (const view of UIMgr.Ins.getViews()) {
    view.redraw();
    for (const host of view.root?.getComponentsInChildren(SubViewHost) ?? []) host.getCurrent()?.redraw();
  }
}
