import { ActEntryTable } from '../../../src/activity/ActEntryTable';
import { ActOpenKind } from '../../../src/data/ActOpenKind';
import { EATYE } from '../../../src/data/EATYE';
import { filled } from '../../tables/filled';
import { Adventure } from '../adventure/adventure';
import { Guides } from '../guide/guide';
import type { Player } from '../server/Player';

/** Beginners hear of a hall after this stage of the adventure: first of its first activity, then of one more with each stage. */
const halls: { readonly [kind in ActOpenKind]?: number } = {
  [ActOpenKind.COMMON]: 2,
  [ActOpenKind.FIX]: 4,
  [ActOpenKind.CYCLE]: 6,
  [ActOpenKind.COMMON5]: 9,
  [ActOpenKind.COMMON4]: 14,
  [ActOpenKind.COMMON3]: 19,
  [ActOpenKind.COMMON2]: 24,
};

/** What has a stage of its own: gifts come early, and one festival after the other. */
const others: { readonly [id in EATYE]?: number } = {
  [EATYE.Act333]: 0,
  [EATYE.Act366]: 5,
  [EATYE.Act341]: 8,
  [EATYE.Act1019]: 12,
  [EATYE.Act378]: 22,
  [EATYE.Act19]: 32,
};

/** Whether the player is told of the activity. */
export function isAnnounced(player: Player, id: number): boolean {
  if (!player.get(Guides).isLed) return true;
  const { inList, entrance, priority } = filled(ActEntryTable).get(id) ?? { inList: 0, entrance: 0, priority: 0 };
  const hall = inList ? halls[entrance as ActOpenKind] : undefined;
  const first = others[id as EATYE] ?? (hall === undefined ? 0 : hall + priority);
  return player.get(Adventure).stage >= first;
}
