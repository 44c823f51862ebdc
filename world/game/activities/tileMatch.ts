import { EATYE } from '../../../src/data/EATYE';
import {
  sampleTileMatch,
  type TileMatchConfig,
  type TileMatchData,
  type TileMatchScore,
} from '../../../src/minigame/match/tileMatchConfig';
import { offer } from '../activity';
import type { Player } from '../server/Player';
import { bestScore, countScore } from './scoreGames';

/** A day. */
const PLAYS = 3;

class PlayedToday {
  /** By activity. */
  readonly times = new Map<number, number>();
}

/** The first, and what it looks like at other festivals. */
for (const id of [EATYE.Act1017, EATYE.Act5017, 7017, 8017, 9017]) {
  const played = (player: Player) => player.today(PlayedToday).times.get(id) ?? 0;
  offer<TileMatchConfig, TileMatchData, TileMatchScore>(id, {
    config: sampleTileMatch,
    baseId: id === EATYE.Act1017 ? undefined : EATYE.Act1017,
    dataOf: player => ({ count: PLAYS - played(player), hGrade: bestScore(player, id) }),
    act(player, { gameScore }) {
      if (played(player) >= PLAYS) return undefined;
      player.today(PlayedToday).times.set(id, played(player) + 1);
      return countScore(player, id, gameScore, []);
    },
  });
}
