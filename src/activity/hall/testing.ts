import { clock } from '../../engine/headless/drivers';
import { SubViewHost } from '../../ui/view/SubViewHost';
import { UIMgr } from '../../ui/view/UIMgr';
import type { AnyView } from '../../ui/view/ViewRegistry';
import { ActModule } from '../ActModule';

/** The page of an activity, as a player comes to it: in its hall. */
export function openActPage<V extends AnyView = AnyView>(id: number): V {
  ActModule.Ins.openAct(id);
  clock.advance(1);
  return pageIn('ActGroupView') as V;
}

/** What a window with tabs shows now. */
export const pageIn = (hall: string): AnyView =>
  UIMgr.Ins.getView(hall)!.root!.getComponentsInChildren(SubViewHost)[0]!.getCurrent()!;
