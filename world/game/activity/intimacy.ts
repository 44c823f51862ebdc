/*
 * Lets a player give things to heroines for points and claim a reward at each stage of points, in
 * four activities that count apart. Both numbers lie in the rows of thisRound under the activity's
 * id; dataOf turns them into the data that is shown and that claims are checked against.
 */
import {
  type Giving,
  type Heroine,
  heroineState,
  type IntimacyData,
  type StageClaim,
} from '../../../src/activity/festival/gift/intimacy';
import { sampleIntimacy } from '../../../src/activity/festival/gift/sampleIntimacy';
import { EATYE } from '../../../src/data/EATYE';
import type { Player } from '../server/Player';
import { charge, give } from '../things';
import { offer } from './activity';
import { thisRound } from './Taken';

/** A heroine's row has her points, and her code below 0 the stages that were claimed. */
function dataOf(player: Player, id: number): IntimacyData {
  const rows = thisRound(player).in(id);
  return sampleIntimacy.flatMap(([code, stages]) => {
    const intimacy = rows.get(code);
    // A heroine without points is left out altogether.
    if (!intimacy) return [];
    // Only a count of claims is kept, so stages must be claimed in order: a count of 2 stands for
    // the first two.
    return { id: code, intimacy, claimedStages: stages.slice(0, rows.get(-code) ?? 0).map(([need]) => need) };
  });
}

for (const id of [EATYE.Act355, 1355, 2355, 3355]) {
  offer<readonly Heroine[], IntimacyData, Giving | StageClaim>(id, {
    config: sampleIntimacy,
    baseId: id === EATYE.Act355 ? undefined : EATYE.Act355,
    dataOf: player => dataOf(player, id),
    act(player, request) {
      const heroine = sampleIntimacy.find(([code]) => code === request.id);
      if (!heroine) return undefined;
      const taken = thisRound(player);
      if ('target' in request) {
        const { isDue, stage } = heroineState(heroine, dataOf(player, id));
        // The target must be the stage that is due now, so a claim sent twice fails the second
        // time.
        if (!isDue || stage?.[0] !== request.target) return undefined;
        // This raises the claim count under the negative code, not the points.
        taken.add(id, -request.id);
        return { reward: give(player, stage[1]) };
      }
      // An item that this heroine doesn't take leaves `thing` undefined, and nothing is charged.
      const [thing, intimacy] = heroine[2].find(([[, code]]) => code === request.itemId) ?? [];
      const cost = thing && charge(player, [thing]);
      if (!cost) return undefined;
      taken.add(id, request.id, intimacy);
      return { cost };
    },
  });
}
