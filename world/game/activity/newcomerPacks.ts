/*
 * Offers packs to newer players: a chain of single packs, packs for the first days of a role, one
 * for each day, and hero packs that come with big draws and certain levels. The first three note
 * purchases in Taken or in its daily form, whereas hero packs are kept one by one in HeroOffers.
 * Each `buy` returns the rewards of the pack, or undefined to refuse. Deeds make hero packs and
 * send the player fresh data.
 */
import {
  type HeroPackConfig,
  type HeroPackData,
  HeroPackKind,
  type OfferedPack,
} from '../../../src/activity/purchase/pack/heroPacks';
import { chainPacks, heroPacks, newRolePacks, valuePack } from '../../../src/activity/purchase/pack/samplePacks';
import type {
  ChainPack,
  ChainPackData,
  ValuePack,
  ValuePackData,
} from '../../../src/activity/purchase/pack/singlePacks';
import type { GiftData, GiftRow } from '../../../src/activity/purchase/pack/tabGifts';
import { EATYE } from '../../../src/data/EATYE';
import { DAY, midnight, now } from '../../clock';
import { Deed, onDeed } from '../deeds';
import { Heroes } from '../hero/heroes';
import { PlayerRole } from '../player/role';
import type { Player } from '../server/Player';
import { offer, tellData } from './activity';
import { Taken, today } from './Taken';

const boughtBy = (player: Player, id: number): number[] => [...player.get(Taken).in(id).keys()];

offer<readonly ChainPack[], ChainPackData>(EATYE.Act2, {
  config: chainPacks,
  dataOf: player => ({ received: boughtBy(player, EATYE.Act2).map(code => ({ code })) }),
  buy(player, code) {
    const [, , rewards] = chainPacks.find(([id]) => id === code) ?? [];
    // The pack is looked up first, so an unknown code is never noted as taken.
    return rewards && player.get(Taken).takeUpTo(1, EATYE.Act2, code) ? rewards : undefined;
  },
});

/** Days after the role was made. */
const roleAges = [1, 3, 7];

/** The packs of the first days, each with its end. */
function newRoleGifts(player: Player): [code: number, end: number][] {
  const { createTime } = player.get(PlayerRole).info;
  // Ages and packs are matched by their place: the second pack ends three days after createTime. A
  // fourth pack would need a fourth age, or its end would be NaN and it could not be bought.
  return newRolePacks.map(([code], i) => [code, createTime + roleAges[i]! * DAY]);
}

offer<readonly GiftRow[], GiftData>(EATYE.NewRole, {
  config: newRolePacks,
  dataOf: player => ({ giftL: newRoleGifts(player), received: boughtBy(player, EATYE.NewRole) }),
  buy(player, code) {
    // The end is checked here again, as a pack that is over still stands in the data.
    const isLive = newRoleGifts(player).some(([id, end]) => id === code && end > now());
    const [, , , rewards] = newRolePacks.find(([id]) => id === code) ?? [];
    return isLive && player.get(Taken).takeUpTo(1, EATYE.NewRole, code) ? rewards : undefined;
  },
});

/** There is one each day. */
offer<readonly ValuePack[], ValuePackData>(EATYE.Act32, {
  config: [valuePack],
  // Both the end and the purchases go by the day: the pack ends at the coming midnight.
  dataOf: player => ({ giftL: [{ dt: midnight() + DAY }], received: [...today(player).in(EATYE.Act32).keys()] }),
  buy: (player, code) => (today(player).takeUpTo(1, EATYE.Act32, code) ? valuePack[2] : undefined),
});

// Who has come far enough is offered them at once.
onDeed((player, deed) => {
  if (deed === Deed.StageReached) for (const id of [EATYE.NewRole, EATYE.Act32]) tellData(id, player);
});

/** Every so many levels the player is offered a pack. */
const LEVELS = 5;
/** And after so many draws at once. */
const DRAWS = 10;

class HeroOffers {
  readonly packs: OfferedPack[] = [];

  make(code: number, packKind: HeroPackKind, packValue: number): void {
    // Packs are only added, never removed, so the length plus one is a new uuid each time. Several
    // packs may share a code.
    this.packs.push({ code, uuid: this.packs.length + 1, beginDt: now(), packKind, packValue });
  }
}

offer<HeroPackConfig, HeroPackData>(EATYE.Act90, {
  config: heroPacks,
  dataOf: player => ({ packList: JSON.stringify(player.get(HeroOffers).packs) }),
  // The player names the uuid of one offered pack, and its code leads to the row with rewards and
  // duration.
  buy(player, uuid) {
    const pack = player.get(HeroOffers).packs.find(pack => pack.uuid === uuid);
    const [, , rewards = [], seconds = 0] = heroPacks[0].find(([code]) => code === pack?.code) ?? [];
    // A pack without a row has 0 seconds and so counts as over. One begun at 1000 with 3600
    // seconds can be bought until 4599.
    if (!pack || pack.buyDt || pack.beginDt + seconds <= now()) return undefined;
    // The bought pack stays in the list, and this time stops a second purchase.
    pack.buyDt = now();
    return rewards;
  },
});

onDeed((player, deed, num) => {
  const offers = player.get(HeroOffers);
  // Ten or more draws must come in one deed; smaller ones are not added up.
  if (deed === Deed.HeroSummoned && num >= DRAWS) {
    // The greatest code among all heroes the player has, not just those drawn now.
    const best = Math.max(...player.get(Heroes).all.map(({ code }) => code)); // its star goes first there
    offers.make(1, HeroPackKind.Hero, best);
  } else if (deed === Deed.LevelReached && num % LEVELS === 0) offers.make(2, HeroPackKind.Level, num);
  else return;
  tellData(EATYE.Act90, player);
});
