import { now } from '../../clock';
import type { Player } from '../server/Player';
import { inPeriod } from './activity';

interface OfferedPack {
  code: number;
  begin: number;
  end: number;
  isBought: boolean;
}

/** The packs that a player has been offered, each for a time and to be bought once. */
export class PlayerPacks {
  private readonly all = new Map<number, OfferedPack[]>();

  /** Of one activity, by the order in which they came. */
  in(id: number): readonly OfferedPack[] {
    return this.all.get(id) ?? [];
  }

  boughtIn(id: number): number[] {
    return this.in(id).flatMap(({ code, isBought }) => (isBought ? code : []));
  }

  /** One that came before comes anew, unless it is still there. */
  offer(id: number, code: number, seconds: number): void {
    const known = this.in(id).find(pack => pack.code === code);
    if (known && isLive(known)) return;
    const others = this.in(id).filter(pack => pack !== known);
    this.all.set(id, [...others, { code, begin: now(), end: now() + seconds, isBought: false }]);
  }

  buy(id: number, code: number): boolean {
    const pack = this.in(id).find(pack => pack.code === code);
    if (!pack || !isLive(pack)) return false;
    pack.isBought = true;
    return true;
  }
}

const isLive = ({ end, isBought }: OfferedPack) => !isBought && end > now();

/** Until the activities begin anew. */
export const packsOf = (player: Player): PlayerPacks => inPeriod(player, PlayerPacks);
