import { port } from '../../engine/port';

/** Who plays; the player's module fills it. */
export const ownPlayer = port({ id: (): number | bigint => 0 });

export class PidResolver {
  /** The player that a performer's id in a story or battle means: "0" is oneself. */
  static getPID(text: string): number | bigint {
    if (text === '0') return ownPlayer.id();
    const id = Number(text);
    return Number.isInteger(id) && !Number.isSafeInteger(id) ? BigInt(text) : id;
  }
}
