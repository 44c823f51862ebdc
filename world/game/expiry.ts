import type { Player } from './server/Player';

type Taker = (player: Player) => void;

const takers: Taker[] = [];

/** For whoever gives players something for a time: `take` takes away what has run out, and tells the client. */
export function expires(take: Taker): void {
  takers.push(take);
}

export function takeExpired(player: Player): void {
  for (const take of takers) take(player);
}
