/*
 * Lets a player fight up a tower of floors, one battle per request. The number of floors cleared
 * is the only progress kept, and dataOf and act both derive the next floor from it. Winning moves
 * the player on and brings the floor's rewards; after a loss the same floor comes again.
 */
import {
  climbOf,
  type FloorConfig,
  type FloorData,
  type TermFloorData,
  unitsOf,
} from '../../../src/activity/festival/floor/floors';
import { sampleFloors } from '../../../src/activity/festival/floor/sampleFloors';
import { BattleResult } from '../../../src/data/BattleEnum';
import { BattleType } from '../../../src/data/BattleType';
import { EATYE } from '../../../src/data/EATYE';
import { battleOf, monsters, showBattle, teamOf } from '../battle/battles';
import type { Player } from '../server/Player';
import { give } from '../things';
import { offer } from './activity';
import { thisRound } from './Taken';

/** How many floors the player has cleared. */
const CLEARED = 0;

function offerFloors(id: keyof typeof sampleFloors, baseId?: number): void {
  const config = sampleFloors[id];
  const dataOf = (player: Player): FloorData | TermFloorData => {
    const next = thisRound(player).times(id, CLEARED) + 1;
    // Both shapes carry the next floor, also under the name floorsDone: with 2 cleared it is 3.
    return id === EATYE.Act10027 ? { challengeCycle: 1, curLayer: next } : { cycleNo: 1, floorsDone: next };
  };
  offer<FloorConfig, FloorData | TermFloorData>(id, {
    config,
    baseId,
    dataOf,
    act(player) {
      const { floors, next } = climbOf(config, dataOf(player));
      // Floors count from 1. Past the last one there is no entry, and the request is refused.
      const floor = floors[next - 1];
      if (!floor) return undefined;
      const [, , units, rewards] = floor;
      const enemies = monsters(unitsOf(units).map(([code]) => code));
      const battle = battleOf(BattleType.ActFloor, teamOf(player), enemies);
      const isWon = battle.battleResult === BattleResult.Win;
      if (isWon) thisRound(player).add(id, CLEARED);
      // The result and reward travel with the battle, so act returns an empty object after a win
      // and a loss alike.
      showBattle(player, { ...battle, reward: isWon ? give(player, rewards) : undefined });
      return {};
    },
  });
}

offerFloors(27);
offerFloors(8027);
offerFloors(9027, EATYE.Act27);
offerFloors(10027);
