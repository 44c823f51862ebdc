import { platformPort } from '../platformPort';
import type { HostOrder } from './HostOrder';

let orders = 0;

/**
 * For an order that the order centre has to prepare, which may take long. The result says whether the player still waits
 * for it: whoever has ordered something else since, or left the game, isn't asked for the money any more.
 */
export function noteOrder({ playerId }: HostOrder): () => boolean {
  const number = ++orders;
  return () => number === orders && String(platformPort.role()?.roleId) === String(playerId);
}
