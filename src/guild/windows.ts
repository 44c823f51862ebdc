import { UIMgr } from '../ui/view/UIMgr';
import { GuildPopupBase } from './GuildPopupBase';
import { GuildViewBase } from './GuildViewBase';

/** Whoever leaves a guild leaves its windows, too. Tells whether there was one. */
export function closeAllGuildWindows(): boolean {
  const windows = UIMgr.Ins.getViews().filter(view => view instanceof GuildPopupBase || view instanceof GuildViewBase);
  for (const window of windows) window.close();
  return windows.length > 0;
}
