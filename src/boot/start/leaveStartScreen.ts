import { drivers } from '../../engine/drivers';
import '../../core/globals';

/** Another screen is there. The start screen stays until it has appeared. */
export function leaveStartScreen(): void {
  const node = globalThis.$nd_wx;
  globalThis.$nd_wx = undefined;
  if (node) drivers.clock.setTimeout(() => node.destroy(), 250);
}
