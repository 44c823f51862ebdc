/*
 * Offers packs that stay for a limited time and keeps them, with their begin, end and purchase, in
 * the player's packs under the activity's id. Tab gifts are put there when their data is first
 * asked for; limited gifts and milestones are put there by offerOnTheWay when the player comes to
 * a fitting stage. Buying goes through the kept packs first, and only then are the rewards looked
 * up in the rows.
 */
import { giftRows, offerRows } from '../../../src/activity/purchase/pack/giftRows';
import type { LimitedGiftConfig, LimitedGiftData } from '../../../src/activity/purchase/pack/limitedGifts';
import { milestonePacks } from '../../../src/activity/purchase/pack/milestonePacks';
import { GoalKind, type MilestoneConfig, type MilestoneData } from '../../../src/activity/purchase/pack/milestones';
import type { GiftData, GiftRow } from '../../../src/activity/purchase/pack/tabGifts';
import { EATYE } from '../../../src/data/EATYE';
import { DAY } from '../../clock';
import { Deed, onDeed } from '../deeds';
import { offer, tellData } from './activity';
import { packsOf } from './PlayerPacks';

/** They are there from the beginning: the first for a day, the next one for two. */
function gifts(id: number, rows: readonly GiftRow[], baseId?: number): void {
  offer<readonly GiftRow[], GiftData>(id, {
    config: rows,
    baseId,
    dataOf(player) {
      const packs = packsOf(player);
      // Asking for the data starts the time of the packs. It happens once, as long as the list of
      // kept packs is not empty afterwards.
      if (!packs.in(id).length) rows.forEach(([code], i) => void packs.offer(id, code, (i + 1) * DAY));
      return { giftL: packs.in(id).map(({ code, end }) => [code, end] as const), received: packs.boughtIn(id) };
    },
    // Within `find`, `id` is the code of a row and hides the activity's id.
    buy: (player, code) => (packsOf(player).buy(id, code) ? rows.find(([id]) => id === code)?.[3] : undefined),
  });
}

// The same rows serve several activities, but packs are kept by activity, so buying in one leaves
// the others alone.
gifts(EATYE.Act1016, giftRows);
gifts(EATYE.Act2016, giftRows);
gifts(EATYE.Act3016, giftRows);
gifts(EATYE.Act381, offerRows);
gifts(EATYE.Act1381, offerRows, EATYE.Act381);

/** The player has come to a new stage, which may bring a pack: `packAt` has its code and for how many seconds it stays. */
function offerOnTheWay(id: number, packAt: (stage: number) => readonly [code: number, seconds: number] | undefined) {
  onDeed((player, deed, stage) => {
    const pack = deed === Deed.StageReached && packAt(stage);
    if (!pack) return;
    // The pack must be there before tellData, or the player would be sent data without it.
    packsOf(player).offer(id, ...pack);
    tellData(id, player);
  });
}

/** Once in twenty stages. `turn` keeps activities apart. */
function limitedGifts(id: number, turn: number, baseId?: number): void {
  offer<LimitedGiftConfig, LimitedGiftData>(id, {
    config: [0, 0, 0, 0, 0, giftRows],
    baseId,
    dataOf(player) {
      const packs = packsOf(player).in(id);
      return {
        giftL: packs.map(({ code, begin, end, isBought }) => ({
          code,
          st: begin,
          dua: end - begin,
          times: Number(isBought),
        })),
      };
    },
    buy: (player, code) => (packsOf(player).buy(id, code) ? giftRows.find(([id]) => id === code)?.[3] : undefined),
  });
  // For turn 3, stage 43 fits, since 43 % 20 = 3, and Math.floor(43 / 20) = 2 picks the third row
  // if there are that many. The pack stays for a quarter of a day.
  offerOnTheWay(id, stage => {
    const [code] = giftRows[Math.floor(stage / 20) % giftRows.length]!;
    return stage % 20 === turn ? [code, DAY / 4] : undefined;
  });
}

// The turns differ, so no stage brings packs in two of these activities.
limitedGifts(EATYE.Act44, 3);
limitedGifts(EATYE.Act1044, 8, EATYE.Act44);
limitedGifts(EATYE.Act2044, 13);

const milestones = milestonePacks.flatMap(([goalKind, seconds, packs]) =>
  packs.map(pack => ({ goalKind, seconds, pack })),
);
/**
 * Takes the first pack with the code, so codes must be unique over all goals, and an offered code
 * must stay in the table.
 */
const milestone = (code: number) => milestones.find(({ pack }) => pack[0] === code)!;

offer<MilestoneConfig, MilestoneData>(EATYE.Act334, {
  config: milestonePacks,
  dataOf(player) {
    const packs = packsOf(player).in(EATYE.Act334);
    // The kept pack knows only its code and times; the kind of goal is looked up again.
    const offered = packs.map(({ code, end }) => [code, { goalKind: milestone(code).goalKind, endDt: end }]);
    return { packs: Object.fromEntries(offered), received: packsOf(player).boughtIn(EATYE.Act334) };
  },
  buy: (player, code) => (packsOf(player).buy(EATYE.Act334, code) ? milestone(code).pack[3] : undefined),
});

offerOnTheWay(EATYE.Act334, stage => {
  // Coming to stage 21 means that 20 is passed, so a goal of 20 is met then. Goals of other kinds
  // bring no pack here.
  const passed = milestones.find(({ goalKind, pack }) => goalKind === GoalKind.Stage && pack[2] === stage - 1);
  return passed && [passed.pack[0], passed.seconds];
});
