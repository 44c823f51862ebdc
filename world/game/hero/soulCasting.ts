import { TaskKind } from '../../../src/bag/task/TaskEnum';
import { TaskGoalTable } from '../../../src/bag/task/taskTables';
import { HeroMsg } from '../../../src/hero/HeroMsg';
import { SoulCastMsg } from '../../../src/hero/soul/SoulCastMsg';
import { SoulCastState } from '../../../src/hero/soul/SoulCastState';
import { soulCastConfig as config } from '../../../src/hero/soul/soulCastConfig';
import { now } from '../../clock';
import { filled } from '../../tables/filled';
import { countWith, onDeed } from '../deeds';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { charge } from '../things';
import { Heroes, type KeptHero, kindOf } from './heroes';

const REFUSED = { err: 1 };
/** Points that a step of the first realm takes; each further realm takes as many more. */
const POINTS = 60;

/** That the player has watched today to save time. */
class CastAds {
  adCount = 0;
  lastAdTime = 0;
}

/** One hero of the player's is cast at a time, and each step takes a while. */
export class SoulCasting {
  private hero?: KeptHero;
  private target = 0;
  private startedAt = 0;
  /** Points that the step has gained by something else than time. */
  private bonus = 0;
  /** What the player has done since it began, by goal. */
  private readonly counts = new Map<number, number>();

  constructor(private readonly player: Player) {}

  get info() {
    return {
      current: this.points,
      target: this.target,
      goals: JSON.stringify(this.hero ? this.goals : []),
      heroUuid: this.hero?.uuid,
      progressTime: now(),
      ...this.player.today(CastAds),
    };
  }

  get isFull(): boolean {
    return this.points >= this.target;
  }

  isOf(hero: KeptHero): boolean {
    return hero === this.hero;
  }

  /** The hero's next step, if there is one. */
  begin(hero: KeptHero): void {
    this.hero = hero;
    this.target = nextStep(hero) ? POINTS * (SoulCastState.realmOf(hero.transformLevel) + 1) : 0;
    this.startedAt = now();
    this.bonus = 0;
    this.counts.clear();
  }

  speedUp(seconds: number): void {
    this.bonus += seconds * rate();
  }

  /** True when it brings a goal forward. */
  count(deed: number, num: number): boolean {
    if (this.isFull) return false;
    const due = goalRows().filter(row => row.condType === deed && !this.isReached(row));
    for (const row of due) {
      this.counts.set(row.code, countWith(this.counts.get(row.code) ?? 0, deed, num));
      if (this.isReached(row)) this.bonus += row.castPoints;
    }
    return due.length > 0;
  }

  private get points(): number {
    return Math.min(this.target, Math.floor(this.bonus + (now() - this.startedAt) * rate()));
  }

  private get goals() {
    return goalRows().map(row => ({
      code: row.code,
      key: this.counts.get(row.code) ?? 0,
      isTarget: Number(this.isReached(row)),
    }));
  }

  private isReached({ code, target }: GoalRow): boolean {
    return (this.counts.get(code) ?? 0) >= target[0]!;
  }
}

type GoalRow = ReturnType<typeof goalRows>[number];

const goalRows = () => [...filled(TaskGoalTable).store.getValues()].filter(({ kind }) => kind === TaskKind.SoulCast);

function rate(): number {
  const [points, seconds] = config.rate();
  return points / seconds;
}

const nextStep = ({ code, transformLevel }: KeptHero) => SoulCastState.nextRow(code, transformLevel);

/** How far a hero is. A realm without a chosen talent is pending. */
function castingOf({ uuid, code, transformLevel, talents }: KeptHero) {
  const isPending = (stage: number) =>
    stage <= transformLevel &&
    !SoulCastState.rowAt(code, stage)?.talentChoices?.some(talent => talents.includes(talent));
  return { uuid, transformLevel, talents, pendingRealms: SoulCastState.breakStages.filter(isPending) };
}

/** The stage and the talents stand in the hero's own record, too. */
function tellOf(player: Player, hero: KeptHero): void {
  player.get(Heroes).tellOf(hero);
  player.get(Heroes).onGrown(hero);
}

onDeed((player, deed, num) => {
  const casting = player.get(SoulCasting);
  if (casting.count(deed, num)) player.push(SoulCastMsg, 'infoPush', { info: casting.info });
});

export const soulCasting = answers(SoulCastMsg, {
  info: (_request, player) => ({
    heroes: player
      .get(Heroes)
      .all.filter(({ code }) => SoulCastState.rowAt(code, 1))
      .map(castingOf),
    info: player.get(SoulCasting).info,
  }),
  refresh: (_request, player) => ({ info: player.get(SoulCasting).info }),
  /** Nobody else while a step takes its time. */
  select({ uuid }, player) {
    const casting = player.get(SoulCasting);
    const hero = player.get(Heroes).find(uuid);
    if (!hero || !nextStep(hero) || !casting.isFull) return REFUSED;
    casting.begin(hero);
    return { heroes: [castingOf(hero)], info: casting.info };
  },
  cast({ uuid }, player) {
    const casting = player.get(SoulCasting);
    const hero = player.get(Heroes).find(uuid);
    const step = hero && nextStep(hero);
    const cost = step && casting.isOf(hero) && casting.isFull && charge(player, step.costs ?? []);
    if (!cost) return REFUSED;
    hero.transformLevel++;
    casting.begin(hero);
    tellOf(player, hero);
    const kindEntries = [{ heroKind: kindOf(hero), transformLevel: hero.transformLevel }];
    player.push(HeroMsg, 'collectionPush', { kindEntries });
    return { cost, hero: castingOf(hero), info: casting.info };
  },

  // ---------------------------------------------------------------- talents

  /** One realm after the other. */
  chooseTalent({ uuid, choice }, player) {
    const hero = player.get(Heroes).find(uuid);
    const [stage = 0] = hero ? castingOf(hero).pendingRealms : [];
    const talent = choice?.getByKey(stage) ?? 0;
    if (!hero || !SoulCastState.rowAt(hero.code, stage)?.talentChoices?.includes(talent)) return REFUSED;
    hero.talents.push(talent);
    player.afterAnswer(() => tellOf(player, hero));
    return { hero: castingOf(hero) };
  },
  resetTalent({ uuid }, player) {
    const hero = player.get(Heroes).find(uuid);
    const cost = hero?.talents.length && charge(player, config.talentReset());
    if (!hero || !cost) return REFUSED;
    hero.talents = [];
    player.afterAnswer(() => tellOf(player, hero));
    return { cost, hero: castingOf(hero) };
  },

  // ---------------------------------------------------------------- time

  watchAd(_request, player) {
    const casting = player.get(SoulCasting);
    const ads = player.today(CastAds);
    if (ads.adCount >= config.adLimit() || now() < ads.lastAdTime + config.adPause()) return REFUSED;
    ads.adCount++;
    ads.lastAdTime = now();
    casting.speedUp(config.adSeconds());
    return { info: casting.info };
  },
  useItem({ num }, player) {
    const casting = player.get(SoulCasting);
    const [[kind, code] = [0, 0]] = config.speedItem();
    const cost = !casting.isFull && charge(player, [[kind, code, num]]);
    if (!cost) return REFUSED;
    casting.speedUp(num * config.itemSeconds());
    return { cost, info: casting.info };
  },
});
