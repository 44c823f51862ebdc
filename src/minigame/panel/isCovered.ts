import type { Node } from '../../engine/Node';
import { sessionPort } from '../../net/session/sessionPort';
import { UIMgr } from '../../ui/view/UIMgr';
import type { AnyView } from '../../ui/view/ViewRegistry';

/**
 * Nobody can play: another window lies over the game, or the connection is mended. A question in a higher layer covers
 * nothing, such as whether to leave.
 */
export function isCovered(board: Node): boolean {
  if (sessionPort.isMending()) return true;
  const windows = UIMgr.Ins.getViews().filter(({ takesTouches }) => takesTouches);
  const own = windows.find(view => holds(view, board));
  return own !== windows.findLast(({ viewLayer }) => viewLayer === own?.viewLayer);
}

function holds({ root }: AnyView, node: Node): boolean {
  for (let above: Node | undefined = node; above; above = above.parent) if (above === root) return true;
  return false;
}
