import { SummonerMsg } from '../../src/player/summoner/SummonerMsg';
import { answers } from './server/answers';

/** The player's own figure. */
export class Summoner {
  info = { level: 1, grade: 0, attack: 100, skin: 0 };
}

export const summoner = answers(SummonerMsg, {
  info: (_request, player) => player.get(Summoner),
});
