import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import type { Node } from '../../engine/Node';
import { linesOf } from '../../ui/view/testing';

/** All that can be read there, from the first node on. */
export const textsOf = (node: Node | undefined): string[] =>
  linesOf(node).flatMap(line => line.slice(line.indexOf(' ') + 1) || []);

export function press(place: Parameters<typeof tap>[0]): void {
  tap(place);
  clock.advance(1);
}
