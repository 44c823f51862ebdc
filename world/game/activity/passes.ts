/*
 * Runs passes with levels, where deeds bring points, points bring levels, and levels have free and
 * paid rewards. passOf is the way to a player's pass: it makes the first one, replaces one whose
 * time is over and stores the result, so the others can change that object in place. `sources`
 * decides both which passes are offered and which deeds feed them. Buying a pass unlocks its paid
 * side and adds levels; rewards are then taken by a claim.
 */
import {
  isDue,
  type LevelPurchase,
  levelsOf,
  type PassClaim,
  type PassData,
  type PassRecord,
  type PassStage,
  rowsOf,
} from '../../../src/activity/purchase/pass/passes';
import { samplePassStages } from '../../../src/activity/purchase/pass/samplePassStages';
import type { Thing } from '../../../src/bag/item/ItemTable';
import { EATYE } from '../../../src/data/EATYE';
import { GoodsState } from '../../../src/data/GoodsState';
import { packGoods } from '../../centre/orders';
import { now } from '../../clock';
import { Deed, onDeed } from '../deeds';
import type { Player } from '../server/Player';
import { charge, give } from '../things';
import { offer, tellData } from './activity';
import { PlayerPasses } from './PlayerPasses';

/** What brings each pass on, and by how many points. */
const sources: readonly (readonly [id: number, deed: Deed, exp: number])[] = [
  [EATYE.Act123, Deed.WaveWon, 10],
  [EATYE.Act124, Deed.WaveWon, 10],
  [EATYE.Act125, Deed.WaveWon, 10],
  [EATYE.DuelBounty, Deed.CrossDuelFought, 50],
  [EATYE.Act1033, Deed.BossFought, 20],
];
/** Where a stage has the levels that come with the purchase. */
const GIFT = 6;

/**
 * A pass that is already bought starts with the gift levels of its stage, the other at level 0.
 */
const begin = (id: number, stage: number, unlockedFlag: boolean): Required<PassData> => ({
  stage,
  level: unlockedFlag ? samplePassStages[stage - 1]![GIFT] : 0,
  exp: 0,
  unlockedFlag,
  received: [],
  unlockGoodsId: packGoods(id === EATYE.Act123 ? 68 : 30),
  beginDt: now(),
});

/**
 * Stages count from 1 and the table from 0.
 */
const stageOf = ({ stage }: PassData): PassStage => samplePassStages[stage! - 1]!;

/** When its time is over, the next stage begins; the last one comes again and again. */
function passOf(id: number, player: Player): Required<PassData> {
  const { all, areBought } = player.get(PlayerPasses);
  const known = all.get(id) ?? begin(id, 1, areBought);
  const [, , length] = stageOf(known);
  // However long the player was away, only one stage is passed over, and the new one begins now.
  // What was not claimed in the old one goes with it.
  const isOver = now() >= known.beginDt + length;
  const pass = isOver ? begin(id, Math.min(known.stage + 1, samplePassStages.length), areBought) : known;
  all.set(id, pass);
  return pass;
}

function claim(pass: Required<PassData>): Thing[] {
  // The rows are worked out before `received` changes, and their states decide below what is
  // given.
  const due = rowsOf(stageOf(pass), pass).filter(isDue);
  // A level whose free side was claimed before the purchase is due again for the paid one. Its old
  // record is dropped for a new one with both sides, and only the paid things are given.
  const others = pass.received.filter(({ level }) => !due.some(({ id }) => id === level));
  const claimed = due.map(({ id }): PassRecord => ({ level: id, freeClaimed: true, paidClaimed: pass.unlockedFlag }));
  pass.received = [...others, ...claimed];
  return due.flatMap(({ free, paid, freeState, paidState }) => [
    ...(freeState === GoodsState.CANGET ? free : []),
    ...(paidState === GoodsState.CANGET ? paid : []),
  ]);
}

/** What the next levels cost; nothing when there aren't so many, or the player has not bought the pass. */
function priceOf(pass: PassData, num: number): Thing[] | undefined {
  // `level` is an index in the levels: from level 3, two more are those at 4 and 5. Near the end
  // the slice is shorter than `num`, and the purchase is refused.
  const next = levelsOf(stageOf(pass)).slice(pass.level + 1, pass.level + 1 + num);
  // Without `num > 0`, buying 0 levels would have an empty price instead of none.
  return pass.unlockedFlag && num > 0 && next.length === num ? next.map(([, , cost]) => cost) : undefined;
}

function gain(pass: PassData, exp: number): void {
  const levels = levelsOf(stageOf(pass));
  pass.exp += exp;
  // Points count within a level and one gain may pass several: 30 + 70 with needs of 40 and 50
  // gives two levels and leaves 10. At the last level there is no next one, and points just add
  // up.
  for (let next = levels[pass.level + 1]; next && pass.exp >= next[1]; next = levels[pass.level + 1]) {
    pass.exp -= next[1];
    pass.level++;
  }
}

for (const [id] of sources) {
  offer<readonly PassStage[], PassData, PassClaim | LevelPurchase>(id, {
    config: samplePassStages,
    dataOf: player => passOf(id, player),
    act(player, args) {
      const pass = passOf(id, player);
      if (!('num' in args)) {
        const things = claim(pass);
        // When nothing is due, claim has changed nothing, so this can still refuse.
        return things.length ? { reward: give(player, things) } : undefined;
      }
      const price = priceOf(pass, args.num);
      const cost = price && charge(player, price);
      if (!cost) return undefined;
      // The points within the level stay as they are.
      pass.level += args.num;
      return { cost };
    },
    buy(player) {
      const pass = passOf(id, player);
      if (pass.unlockedFlag) return undefined;
      const [, , , , , levels, gift] = stageOf(pass);
      pass.unlockedFlag = true;
      // The last index is the highest level: with 31 levels, 28 + 5 ends at 30.
      pass.level = Math.min(pass.level + gift, levels.length - 1);
      // An empty list is a purchase without things of its own, while undefined refuses it.
      return [];
    },
  });
}

onDeed((player, deed) => {
  for (const [id, source, exp] of sources) {
    // The loop goes on after a match, since one deed can feed several passes.
    if (source !== deed) continue;
    // passOf first moves on a pass that is over, so the points go to the new stage.
    gain(passOf(id, player), exp);
    tellData(id, player);
  }
});
