import { UIMgr } from './UIMgr';
import type { View } from './View';
import { ViewEventType } from './ViewEventType';

/** For the `onShow` of notes that don't outlast the screen they belong to: they close when another view opens. */
export function closeForOthers<Args>(view: View<Args>): void {
  view.listen(UIMgr.Ins, ViewEventType.Open, (_, [name]: [string]) => {
    if (name !== view.name && name !== 'PopTipView') view.close();
  });
}
