import type { FeatureId } from '../../src/data/FeatureId';
import type { ServerModule } from '../../src/net/message/serverModule';
import type { Player } from './server/Player';

interface Counter {
  /** Its `getInfo` tells the client. */
  readonly message?: ServerModule;
  /** How often the player has used it today, and may. */
  set(player: Player, used: number, most?: number): void;
}

const counters = new Map<FeatureId, Counter>();

/** For whoever counts what a player does in a day: testers can set the number. */
export function countsAttempts(feature: FeatureId, counter: Counter): void {
  counters.set(feature, counter);
}

export const attemptsOf = (feature: FeatureId): Counter | undefined => counters.get(feature);
