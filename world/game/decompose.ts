import { DecomposeMsg } from '../../src/bag/decompose/DecomposeMsg';
import type { Thing } from '../../src/bag/item/ItemTable';
import type { EntityType } from '../../src/data/EntityType';
import type { Decoded, Sent } from '../../src/net/message/message';
import type { SCost } from '../../src/net/records/SReward';
import { answers } from './server/answers';
import type { Player } from './server/Player';
import { give } from './things';

type Request = Decoded<typeof DecomposeMsg.commands.decompose.out.message>;

/** How a service takes apart what it keeps. */
interface Scrapper {
  /** What the things are made of; nothing when the player has not all of them. */
  partsOf(player: Player, request: Request): readonly Thing[] | undefined;
  /** Takes them and tells the client. */
  take(player: Player, request: Request): Sent<typeof SCost>;
}

const REFUSED = { err: 1 };
const scrappers = new Map<number, Scrapper>();

/**
 * From now on things of that kind can be taken apart.
 *
 *     scraps(EntityType.Rune, { partsOf: (player, { runeUuids }) => …, take: (player, { runeUuids }) => … });
 */
export function scraps(kind: EntityType, scrapper: Scrapper): void {
  scrappers.set(kind, scrapper);
}

export const decompose = answers(DecomposeMsg, {
  decompose(request, player) {
    const scrapper = scrappers.get(request.kind);
    const parts = scrapper?.partsOf(player, request);
    return parts ? { costInfo: scrapper!.take(player, request), rewardInfo: give(player, parts) } : REFUSED;
  },
  preview(request, player) {
    const parts = scrappers.get(request.kind)?.partsOf(player, request);
    return parts ? { gains: { entities: parts.map(([kind, code, num]) => ({ kind, code, num })) } } : REFUSED;
  },
  getInfo: () => ({}),
});
