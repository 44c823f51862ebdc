import { randomUUID } from 'node:crypto';
import { AbattoirHeroLevelTable } from '../../../src/arena/draft/AbattoirHeroLevelTable';
import { AbattoirMsg } from '../../../src/arena/draft/AbattoirMsg';
import { sampleDraft } from '../../../src/arena/draft/draftRules';
import { BattleResult } from '../../../src/data/BattleEnum';
import { BattleType } from '../../../src/data/BattleType';
import { EATYE } from '../../../src/data/EATYE';
import { FeatureId } from '../../../src/data/FeatureId';
import { RankType } from '../../../src/data/RankType';
import { codeOfKind } from '../../../src/hero/growth/heroRules';
import { HeroTable } from '../../../src/hero/HeroTable';
import { SLOT_COUNT, skillCodeOf } from '../../../src/player/summoner/summonerRules';
import { SummonerSkillTable } from '../../../src/player/summoner/summonerTables';
import { Chance } from '../../assets/chance';
import { clock, now } from '../../clock';
import { filled, settingOf } from '../../tables/filled';
import { inPeriod, period } from '../activity/activity';
import { countsAttempts } from '../attempts';
import { battleOf, showBattle, teamOf } from '../battle/battles';
import { briefOf } from '../briefs';
import { TEAM_SIZE } from '../hero/heroes';
import { plainHero, powerOf } from '../hero/heroStats';
import { neighbours, playerOf } from '../neighbours';
import { purchasePrice } from '../prices';
import { ranked, strengthOf } from '../rankings';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { pays, settles } from '../settlements';
import { charge, give } from '../things';

const REFUSED = { err: 1 };
const { winRewards, buyLimit, freeTimes } = sampleDraft.t_const;
/** Who is chosen from at first, and after each victory. */
const FIRST_OFFER = 10;
const OFFER = 3;
/** What victories and defeats are worth; each victory in a row counts a little more. */
const VICTORY = 20;
const STREAK = 5;
const DEFEAT = 10;

// ---------------------------------------------------------------- cards and decks

interface Card {
  readonly uuid: string;
  readonly code: number;
  /** In the team, from 1; 0 stands outside. */
  pos: number;
}

export class Deck {
  readonly cards: Card[] = [];
  /** Steps of the figure's skills, by slot. */
  slots: Record<number, number> = {};

  constructor(readonly owner: Player) {}

  add(code: number, pos = 0): Card {
    const card = { uuid: randomUUID(), code, pos };
    this.cards.push(card);
    return card;
  }

  get record() {
    return { heroes: this.cards.map(cardOf), player: briefOf(this.owner.roleId), skillSlots: this.slots };
  }

  private get placed(): Card[] {
    return this.cards.filter(({ pos }) => pos).sort((a, b) => a.pos - b.pos);
  }

  get team() {
    return teamOf(this.owner, this.placed.map(heroOf), Object.values(this.slots).map(skillCodeOf));
  }

  get power(): number {
    return this.placed.reduce((sum, card) => sum + cardOf(card).power, 0);
  }

  /** Those who stand elsewhere from now on. Nothing when they can't stand together. */
  arrange(places: ReadonlyMap<string, number>): Card[] | undefined {
    const members = this.cards.filter(({ uuid }) => places.has(uuid));
    const taken = new Set(places.values());
    const areThere = members.length === places.size && taken.size === places.size;
    const fit = [...taken].every(pos => pos >= 1 && pos <= TEAM_SIZE) && areDifferent(members.map(({ code }) => code));
    if (!members.length || !areThere || !fit) return undefined;
    const moved = this.cards.filter(({ uuid, pos }) => pos !== (places.get(uuid) ?? 0));
    for (const card of moved) card.pos = places.get(card.uuid) ?? 0;
    return moved;
  }
}

const kindOf = (code: number) => filled(HeroTable).get(code)!.heroKind;
/** Nobody stands in a team twice. */
const areDifferent = (codes: readonly number[]) => new Set(codes.map(kindOf)).size === codes.length;

const heroOf = ({ uuid, code, pos }: Card) => ({
  uuid,
  pos,
  ...plainHero(code, filled(AbattoirHeroLevelTable).get(code)!.level),
});

function cardOf(card: Card) {
  const { uuid, code, pos, skills, attrs } = heroOf(card);
  return { uuid, code, pos, skills, attrs: JSON.stringify(attrs), power: powerOf(attrs) };
}

// ---------------------------------------------------------------- what is offered

/** After that many victories: the stars of those who may be offered. */
const starsAfter = (wins: number): readonly number[] => {
  if (!wins) return [4, 10];
  if (wins < 3) return [10, 26];
  return wins < 5 ? [26] : [26, 40];
};

function offered(chance: Chance, wins: number, num: number, without: readonly number[] = []): number[] {
  const stars = starsAfter(wins);
  const isOffered = (code: number) => stars.includes(filled(HeroTable).get(code)!.initStar) && !without.includes(code);
  const codes = filled(AbattoirHeroLevelTable).store.getKeys().map(Number).filter(isOffered);
  return shuffled(chance, codes).slice(0, num);
}

function shuffled<T>(chance: Chance, list: readonly T[]): T[] {
  const ranked = list.map(value => ({ value, place: chance.next() }));
  return ranked.sort((a, b) => a.place - b.place).map(({ value }) => value);
}

/** The first ones that the figure learns, as rivals have them. */
function firstSkills(): Record<number, number> {
  const steps = filled(SummonerSkillTable).store.getKeys().map(Number).filter(isSkill);
  return Object.fromEntries(steps.slice(0, SLOT_COUNT).map((step, i) => [i + 1, step]));
}

// ---------------------------------------------------------------- a run

interface Pick {
  candidates: number[];
  num: number;
  refreshTimes: number;
}

const nothing: Pick = { candidates: [], num: 0, refreshTimes: 0 };

export class Run {
  wins = 0;
  losses = 0;
  streak = 0;
  matchDt = 0;
  pick: Pick;
  readonly deck: Deck;
  enemy?: Deck;

  constructor(
    player: Player,
    readonly chance: Chance,
  ) {
    this.deck = new Deck(player);
    this.pick = { candidates: offered(chance, 0, FIRST_OFFER), num: TEAM_SIZE, refreshTimes: 0 };
  }

  get record() {
    const { wins, losses, streak, matchDt, pick } = this;
    return { wins, losses, streak, matchDt, pick };
  }

  get isOver(): boolean {
    return this.wins >= settingOf('winLimit') || this.losses >= settingOf('loseLimit');
  }

  offerOne(refreshTimes: number): void {
    const known = [...this.deck.cards.map(({ code }) => code), ...this.pick.candidates];
    this.pick = { candidates: offered(this.chance, this.wins, OFFER, known), num: 1, refreshTimes };
  }

  /** The more victories, the stronger: each gives another rival's hero better stars. */
  match(): Deck {
    const { chance, wins } = this;
    const deck = new Deck(playerOf(chance.pick(neighbours)));
    const kinds = new Set(offered(chance, 0, Number.POSITIVE_INFINITY).map(kindOf));
    [...kinds].slice(0, TEAM_SIZE).forEach((kind, i) => {
      deck.add(codeOfKind(kind, starsAfter(i < wins ? i + 1 : 0)[0]!), i + 1);
    });
    deck.slots = firstSkills();
    this.enemy = deck;
    this.matchDt = now();
    return deck;
  }

  end(hasWon: boolean): void {
    this.enemy = undefined;
    this.matchDt = 0;
    if (hasWon) this.wins++;
    else this.losses++;
    this.streak = hasWon ? this.streak + 1 : 0;
    if (hasWon && !this.isOver) this.offerOne(1);
  }
}

class Drafts {
  run?: Run;
  runs = 0;
  /** Tickets that were paid for. */
  bought = 0;
  // for the ranking
  score = 0;
  bestStreak = 0;
}

/** What the world keeps of somebody's drafts until the activity is over. */
export const draftsOf = (player: Player): Drafts => inPeriod(player, Drafts);

const rewardOf = ({ wins }: Run) => winRewards[wins] ?? [];

export class DraftsToday {
  free = freeTimes;
  buyTimes = 0;
}

countsAttempts(FeatureId.Abattoir, {
  message: AbattoirMsg,
  set: (player, used, most = freeTimes) => void (player.today(DraftsToday).free = Math.max(0, most - used)),
});

function seasonOf(player: Player) {
  const { score, bestStreak, bought } = draftsOf(player);
  const { free, buyTimes } = player.today(DraftsToday);
  return { score, bestStreak, buyTimes, tickets: free + bought };
}

function snapshotOf(player: Player) {
  const { run } = draftsOf(player);
  const season = seasonOf(player);
  return run ? { season, run: run.record, deck: run.deck.record, enemyDeck: run.enemy?.record } : { season };
}

ranked(RankType.AbattoirRank, player => draftsOf(player).score || strengthOf(player));
settles(RankType.AbattoirRank, { name: '天下争霸积分排行', each: 'round' });

/** A run that is still under way ends with the activity. */
pays('round', player => {
  const { run } = draftsOf(player);
  if (!run) return undefined;
  const text = `天下争霸已结束，你的本轮挑战胜利${run.wins}场，特此奉上奖励。`;
  return { title: '天下争霸战绩奖励', text, things: rewardOf(run) };
});

/** Who is attacked stands on the right. Both are as strong as their decks. */
function fightOut(player: Player, run: Run, enemy: Deck, isAttacked = false): void {
  const decks = isAttacked ? [enemy, run.deck] : [run.deck, enemy];
  const battle = battleOf(BattleType.Abattoir, decks[0]!.team, decks[1]!.team);
  const teams = battle.teams.map((team, i) => ({ ...team, roleInfo: { ...team.roleInfo, power: decks[i]!.power } }));
  const hasWon = battle.battleResult === (isAttacked ? BattleResult.Lose : BattleResult.Win);
  run.end(hasWon);
  const season = draftsOf(player);
  season.bestStreak = Math.max(season.bestStreak, run.streak);
  season.score = Math.max(0, season.score + (hasWon ? VICTORY + STREAK * (run.streak - 1) : -DEFEAT));
  player.afterAnswer(() => {
    player.push(AbattoirMsg, 'runPush', { code: EATYE.Abattoir, season: seasonOf(player), run: run.record });
  });
  showBattle(player, { ...battle, teams });
}

/** Whoever lets the time pass is attacked. */
function awaitFight(player: Player, run: Run, enemy: Deck): void {
  clock.later(settingOf('fightCountdown') * 1000, () => {
    if (draftsOf(player).run?.enemy === enemy) fightOut(player, run, enemy, true);
  });
}

/** The chosen ones, each with its place in the list. Nothing when the player can't have them. */
function chosen({ candidates, num }: Pick, indexes: readonly number[]) {
  const choice = indexes.flatMap((index, place) => (index ? [{ code: candidates[index - 1] ?? 0, place }] : []));
  const codes = choice.map(({ code }) => code);
  const isAllowed = num > 0 && codes.length === num && codes.every(Boolean) && areDifferent(codes);
  return isAllowed ? choice : undefined;
}

const isSkill = (step: number) => skillCodeOf(step) > 0;

export const draft = answers(AbattoirMsg, {
  getInfo: (_request, player) => ({ snapshot: snapshotOf(player) }),
  startRun(_request, player) {
    const drafts = draftsOf(player);
    const today = player.today(DraftsToday);
    if (drafts.run || !(today.free || drafts.bought)) return REFUSED;
    if (today.free) today.free--;
    else drafts.bought--;
    drafts.run = new Run(player, new Chance(`draft ${player.roleId} ${period().startDt} ${++drafts.runs}`));
    return { snapshot: snapshotOf(player) };
  },
  buy({ tickets }, player) {
    const today = player.today(DraftsToday);
    const isTooMuch = tickets < 1 || today.buyTimes + tickets > buyLimit;
    const consume = isTooMuch ? undefined : charge(player, purchasePrice(FeatureId.Abattoir, today.buyTimes, tickets));
    if (!consume) return REFUSED;
    today.buyTimes += tickets;
    draftsOf(player).bought += tickets;
    return { season: seasonOf(player), consume };
  },

  // ---------------------------------------------------------------- the deck

  chooseHero({ indexes = [] }, player) {
    const { run } = draftsOf(player);
    const choice = run && chosen(run.pick, indexes);
    if (!choice) return REFUSED;
    const isNew = !run.deck.cards.length;
    const heroes = choice.map(({ code, place }) => cardOf(run.deck.add(code, isNew ? place + 1 : 0)));
    run.pick = nothing;
    return { heroes, pick: nothing };
  },
  reroll(_request, player) {
    const { run } = draftsOf(player);
    if (!run?.pick.refreshTimes) return REFUSED;
    run.offerOne(run.pick.refreshTimes - 1);
    return { pick: run.pick };
  },
  getHero({ heroCode }) {
    const isKnown = filled(AbattoirHeroLevelTable).get(heroCode) !== undefined;
    return isKnown ? { hero: cardOf({ uuid: '', code: heroCode, pos: 0 }) } : REFUSED;
  },
  saveTeam({ heros = [] }, player) {
    const places = new Map(heros.map(({ uuid, pos }) => [uuid, pos]));
    const moved = draftsOf(player).run?.deck.arrange(places);
    return moved ? { heroes: moved.map(cardOf) } : REFUSED;
  },
  saveSkills({ list }, player) {
    const deck = draftsOf(player).run?.deck;
    const slots: Record<number, number> = {};
    list?.foreach((slot, step) => (slots[slot] = step));
    const areSlots = Object.keys(slots).every(slot => Number(slot) >= 1 && Number(slot) <= SLOT_COUNT);
    if (!deck || !areSlots || !Object.values(slots).every(isSkill)) return REFUSED;
    deck.slots = slots;
    return { skillSlots: slots };
  },

  // ---------------------------------------------------------------- fights

  findMatch(_request, player) {
    const { run } = draftsOf(player);
    if (!run || run.isOver || run.enemy || run.pick.candidates.length) return REFUSED;
    const enemy = run.match();
    awaitFight(player, run, enemy);
    return { enemyDeck: enemy.record, run: run.record };
  },
  challenge(_request, player) {
    const { run } = draftsOf(player);
    if (!run?.enemy) return REFUSED;
    fightOut(player, run, run.enemy);
    return {};
  },
  settle(_request, player) {
    const drafts = draftsOf(player);
    if (!drafts.run?.isOver) return REFUSED;
    const reward = give(player, rewardOf(drafts.run));
    drafts.run = undefined;
    return { snapshot: snapshotOf(player), reward };
  },
});
