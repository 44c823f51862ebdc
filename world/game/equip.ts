import { randomUUID } from 'node:crypto';
import { EquipMsg } from '../../src/equip/EquipMsg';
import { Deed, did } from './deeds';
import { answers } from './server/answers';

interface Piece {
  uuid: string;
  /** The part of the equipment. */
  code: number;
  level: number;
  sectionLevel: number;
  heroUuid: string;
}

/** Weapon, armour, helmet and shoes. */
const parts = [80000001, 80000002, 80000003, 80000004];
const REFUSED = { err: 1 };

/** What the player's heroes wear. */
export class Equipment {
  readonly pieces: Piece[] = [];

  /** Each hero comes with a piece for every part. */
  dress(heroUuid: string): void {
    this.pieces.push(...parts.map(code => ({ uuid: randomUUID(), code, level: 1, sectionLevel: 0, heroUuid })));
  }

  ofHero(heroUuid: string): Piece[] {
    return this.pieces.filter(piece => piece.heroUuid === heroUuid);
  }

  /** Nothing when there is no such piece. */
  change(uuid: string, by: (piece: Piece) => Partial<Piece>): Piece | undefined {
    const piece = this.pieces.find(piece => piece.uuid === uuid);
    return piece && Object.assign(piece, by(piece));
  }
}

const asNew = () => ({ level: 1, sectionLevel: 0 });
const reset = (piece: Piece) => Object.assign(piece, asNew());

/** Equipment grows for nothing here, and so nothing comes back for it. */
export const equip = answers(EquipMsg, {
  equipList: (_request, player) => ({ equipList: player.get(Equipment).pieces }),
  levelUp({ uuid, num }, player) {
    const equip = player.get(Equipment).change(uuid, ({ level }) => ({ level: level + Math.max(1, num) }));
    if (equip) did(player, Deed.GearRaised);
    return equip ? { equip } : REFUSED;
  },
  advance({ uuid }, player) {
    const equip = player.get(Equipment).change(uuid, ({ sectionLevel }) => ({ sectionLevel: sectionLevel + 1 }));
    return equip ? { equip } : REFUSED;
  },
  reclaim({ uuid }, player) {
    const equip = player.get(Equipment).change(uuid, asNew);
    return equip ? { equip } : REFUSED;
  },
  previewReclaim: () => ({ list: {} }),
  levelUpAll({ heroUuid }, player) {
    const equipList = player.get(Equipment).ofHero(heroUuid);
    for (const piece of equipList) piece.level++;
    return { equipList };
  },
  previewReset: () => ({ list: {} }),
  resetHero: ({ heroUuid }, player) => ({ equipList: player.get(Equipment).ofHero(heroUuid).map(reset) }),
});
