import { DecomposeMsg } from '../../../src/bag/decompose/DecomposeMsg';
import type { Thing } from '../../../src/bag/item/ItemTable';
import type { EntityType } from '../../../src/data/EntityType';
import type { Decoded, Sent } from '../../../src/net/message/message';
import type { SCost } from '../../../src/net/records/SReward';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { give } from '../things';

type Request = Decoded<typeof DecomposeMsg.commands.decompose.out.message>;

/** How a service takes apart what it keeps. */
interface Scrapper {
  /** What the things are made of; nothing when the player has not all of them. */
  partsOf(player: Player, request: Request): readonly Thing[] | undefined;
  /** Takes them and tells the client; nothing when the player can't pay what that costs. */
  take(player: Player, request: Request): Sent<typeof SCost> | undefined;
}

const REFUSED = { err: 1 };
/** Of the client's error texts. */
const TOO_FEW_ITEMS = { err: 10006 };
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
    if (!parts) return REFUSED;
    const costInfo = scrapper!.take(player, request);
    return costInfo ? { costInfo, rewardInfo: give(player, parts) } : TOO_FEW_ITEMS;
  },
  preview(request, player) {
    const parts = scrappers.get(request.kind)?.partsOf(player, request);
    return parts ? { gains: { entities: parts.map(([kind, code, num]) => ({ kind, code, num })) } } : REFUSED;
  },
  getInfo: () => ({}),
});
