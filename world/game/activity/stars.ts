import {
  type StarBoardConfig,
  type StarBoardData,
  sampleStarBoard,
} from '../../../src/activity/festival/star/starBoard';
import { EATYE } from '../../../src/data/EATYE';
import { countsResets } from '../hero/heroService';
import { offer, tellData } from './activity';
import { thisRound } from './Taken';

/** In `thisRound`. */
const RESETS = 0;
const [limit] = sampleStarBoard;

for (const id of [EATYE.Act361, EATYE.Act1361]) {
  offer<StarBoardConfig, StarBoardData>(id, {
    config: sampleStarBoard,
    dataOf: player => ({ num: thisRound(player).times(id, RESETS) }),
  });
  countsResets(id, player => {
    const isAllowed = thisRound(player).takeUpTo(limit, id, RESETS);
    if (isAllowed) tellData(id, player);
    return isAllowed;
  });
}
