import { SummonerMsg } from '../../src/player/summoner/SummonerMsg';
import { answers } from './server/answers';

/** The player's own figure. Heroes and what they wear can't grow beyond its level and grade. */
export class Summoner {
  info = { level: 30, grade: 2, attack: 100, skin: 0 };
}

export const summoner = answers(SummonerMsg, {
  info: (_request, player) => player.get(Summoner),
});
