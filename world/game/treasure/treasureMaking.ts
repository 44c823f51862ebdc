import { ToyMakeMsg, ToyMakeType } from '../../../src/treasure/make/ToyMakeMsg';
import { ToyMakePointTable, ToyMakePoolTable, ToyMakeTable } from '../../../src/treasure/make/toyMakeTables';
import { now } from '../../clock';
import { filled } from '../../tables/filled';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { charge, give, joined } from '../things';

const REFUSED = { err: 1 };
/** Of the client's error texts. */
const TOO_FEW_ITEMS = { err: 10006 };
const MOST_AT_ONCE = 10;

/** Seconds from one free treasure to the next. */
const interval = () => filled(ToyMakeTable).get(ToyMakeType.Normal)!.freeRule![1];

/** What a player has made with one type. */
class Making {
  points = 0;
  claimedCodes: number[] = [];
  lastFreeTime = 0;
  hTimes = 0;

  constructor(readonly code: ToyMakeType) {}

  /** A new player may begin at once, and from then on wait. */
  get cTimes(): number {
    return this.code === ToyMakeType.Normal && now() >= this.lastFreeTime + interval() ? 1 : 0;
  }

  get info() {
    const { code, points, claimedCodes, cTimes, lastFreeTime, hTimes } = this;
    return { code, points, claimedCodes, cTimes, lastFreeTime, hTimes };
  }

  /** Rows of `ToyMakePoolTable`: all of this type one after the other, and then again from the beginning. */
  draw(times: number): number[] {
    const keys = filled(ToyMakePoolTable).store.getKeys().map(Number);
    const pool = keys.filter(key => Math.floor(key / 1000) === this.code);
    this.points += times;
    return Array.from({ length: times }, () => pool[this.hTimes++ % pool.length]!);
  }

  /** The first reward that the player hasn't had. After the last one they begin anew. */
  claim() {
    const rows = filled(ToyMakePointTable)
      .store.getValues()
      .toArray()
      .filter(({ makeType }) => makeType === this.code);
    const next = rows.find(({ code }) => !this.claimedCodes.includes(code));
    if (!next || this.points < next.points) return undefined;
    this.points -= next.points;
    this.claimedCodes = this.claimedCodes.length + 1 < rows.length ? [...this.claimedCodes, next.code] : [];
    return next.reward;
  }
}

class Makings {
  private readonly all = [ToyMakeType.Normal, ToyMakeType.Advanced].map(type => new Making(type));

  of(type: ToyMakeType): Making | undefined {
    return this.all.find(({ code }) => code === type);
  }
}

const makingOf = (player: Player, type: ToyMakeType) => player.get(Makings).of(type);

export const treasureMaking = answers(ToyMakeMsg, {
  getInfo({ makeType }, player) {
    const making = makingOf(player, makeType);
    return making ? { infos: [making.info] } : REFUSED;
  },
  make({ makeType, times }, player) {
    const making = makingOf(player, makeType);
    if (!making || times < 1 || times > MOST_AT_ONCE) return REFUSED;
    const isFree = times === 1 && making.cTimes > 0;
    const cost = isFree ? {} : charge(player, filled(ToyMakeTable).get(makeType)!.cost!, times);
    if (!cost) return TOO_FEW_ITEMS;
    if (isFree) making.lastFreeTime = now();
    const bingo = making.draw(times);
    const reward = joined(bingo.map(code => give(player, filled(ToyMakePoolTable).get(code)!.reward!)));
    return { reward, cost, bingo, makeInfo: making.info };
  },
  claimPoints({ makeType }, player) {
    const making = makingOf(player, makeType);
    const reward = making?.claim();
    return reward ? { reward: give(player, reward), makeInfo: making!.info } : REFUSED;
  },
});
