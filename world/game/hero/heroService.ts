/*
 * Answers the hero messages: team places, growth, resets, handbook claims and the binding of void
 * heroes. Growth goes through grow, which finds the hero, lets a callback name the next step with
 * its price, charges, and only then changes the hero. A reset runs the other way: returned works
 * out the refund from the hero's present state, give hands it over, and grow sets the hero back at
 * no price. Team changes hand arrange a complete list of places, in which an empty string is a
 * free one.
 */
import type { Thing } from '../../../src/bag/item/ItemTable';
import * as rules from '../../../src/hero/growth/heroRules';
import { HeroGradeKind } from '../../../src/hero/HeroGradeKind';
import { HeroMsg } from '../../../src/hero/HeroMsg';
import { HeroPosChange } from '../../../src/hero/HeroPosChange';
import { StarExpRewardTable } from '../../../src/hero/handbook/StarExpRewardTable';
import { SoulCastState } from '../../../src/hero/soul/SoulCastState';
import { filled, settingOf } from '../../tables/filled';
import { Formations, FuncTeams } from '../battle/formations';
import { Lineups } from '../battle/lineups';
import { Deed, did } from '../deeds';
import { Summoner } from '../player/summoner';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { charge, give, summed } from '../things';
import { HeroBook } from './heroBook';
import { Heroes, isVoid, type KeptHero, kindOf, rowOf } from './heroes';
import { HeroSlots } from './heroSlots';

const REFUSED = { err: 1 };
/** Of the way to the caps, by one training. */
const TRAINING = 0.1;
/**
 * Clears grades along with levels, which matches the refund in returned: that covers both as well.
 */
const asNew = { level: 1, sectionLevel: 0 };

/**
 * Keyed by the activity code that a reset request carries, and shared by all players.
 */
const resetCounts = new Map<number, (player: Player) => boolean>();

/** The activity lets players reset heroes. `count` takes one reset, or says that there is none left. */
export function countsResets(activity: number, count: (player: Player) => boolean): void {
  // A second registration for the same activity replaces the first.
  resetCounts.set(activity, count);
}

export const heroService = answers(HeroMsg, {
  heroList: (_request, player) => ({ heroes: player.get(Heroes).records }),
  heroRefresh: (_request, player) => ({ heroes: player.get(Heroes).records }),
  fetchHeroes: ({ uuids = [] }, player) => ({
    heroes: player.get(Heroes).records.filter(({ uuid }) => uuids.includes(uuid)),
  }),

  // ---------------------------------------------------------------- the main team

  putOn({ uuid }, player) {
    const { team } = player.get(Heroes);
    const free = team.indexOf('');
    // Refuses when the team is full or the hero is in it already. `with` makes a new array, so the
    // team itself changes only through arrange.
    return free < 0 || team.includes(uuid) ? REFUSED : arrange(player, team.with(free, uuid));
  },
  takeOff({ uuid, type, newUuid }, player) {
    const heroes = player.get(Heroes);
    const { team } = heroes;
    const place = team.indexOf(uuid);
    if (place < 0) return REFUSED;
    if (type === HeroPosChange.Change) {
      // If the new hero is in the team already, the two trade places: for A to B in [A, B, C] the
      // map gives [A, A, C], and putting B at A's place gives [B, A, C]. Otherwise the map changes
      // nothing and the new hero simply takes the place.
      const swapped = team.map(other => (other === newUuid ? uuid : other));
      return arrange(player, swapped.with(place, newUuid));
    }
    const answer = arrange(player, team.with(place, ''));
    // With Remove, the hero leaves the team first and then loses its levels; the client gets the
    // answer of the reset, which carries the refund.
    return type === HeroPosChange.Remove ? resetLevels(player, uuid) : answer;
  },
  setPositions({ positions }, player) {
    const { team } = player.get(Heroes);
    // Places count from 1 in the request and from 0 in the team. A place that the request doesn't
    // name is emptied.
    return arrange(
      player,
      team.map((_, i) => positions?.getByKey(i + 1) ?? ''),
    );
  },

  // ---------------------------------------------------------------- growth

  levelUp: ({ uuid, num }, player) =>
    grow(player, leaderOf(player, uuid), hero => {
      const { level } = hero;
      // The lower of the two caps counts: with a hero cap of 100 and a summoner at level 80, a
      // hero at 75 can gain 5 levels but not 6.
      const cap = Math.min(rules.levelCap(hero), player.get(Summoner).info.level);
      const isAllowed = num > 0 && level + num <= cap && !player.get(HeroSlots).holds(uuid);
      return isAllowed && { costs: rules.levelCostSum(level, num), to: { level: level + num } };
    }),
  gradeUp: ({ uuid }, player) =>
    grow(player, leaderOf(player, uuid), hero => {
      const { sectionLevel } = hero;
      // The summoner has to be ahead: going from sectionLevel 2 to 3 takes a summoner grade above
      // 2.
      const isAllowed = rules.isAtGradeUp(hero) && player.get(Summoner).info.grade > sectionLevel;
      return isAllowed && { costs: rules.gradeCost(sectionLevel), to: { sectionLevel: sectionLevel + 1 } };
    }),
  starUp({ uuid }, player) {
    const answer = grow(player, uuid, ({ code }) => {
      // Each star of a hero has its own code, so a star is gained by changing the code. No
      // positive next code means that there is nothing further.
      const nextCode = rules.nextCode(code);
      return nextCode > 0 && { costs: rules.starCost(code), to: { code: nextCode } };
    });
    // A refusal has no `hero`, so only a star that was really gained enters the handbook, under
    // the new code.
    if ('hero' in answer) player.get(Heroes).collect(answer.hero.code);
    return answer;
  },
  awaken: ({ uuid }, player) =>
    grow(player, uuid, hero => {
      // The star level is read from the table row of the hero's code and added to a copy for the
      // check.
      const step = rules.hasAwakenStars({ ...hero, starLevel: rowOf(hero).initStar }) && rules.nextAwakening(hero);
      return step && { costs: step.cost ?? [], to: { awakeLevel: step.awakeLevel } };
    }),
  potentialTrain: ({ uuid, count }, player) => grow(player, uuid, hero => train(hero, count)),
  raisePotentialGrade: ({ uuid }, player) =>
    grow(player, uuid, ({ code, potentialLevel, potentialAttrs }) => {
      const row = rules.potentialRow(code, potentialLevel);
      // Attributes are keyed from 1 while the caps are a list from 0, hence i + 1. One that was
      // never trained counts as 0.
      const isDone = row?.potentialAttrs?.every(([, cap], i) => (potentialAttrs[i + 1] ?? 0) >= cap);
      const costs = row?.levelUpCost?.slice(0, 1) ?? [];
      // grow accepts an empty price, so a row without a cost has to be turned down here.
      return isDone && costs.length > 0 && { costs, to: { potentialLevel: potentialLevel + 1 } };
    }),

  resetPreview({ uuid, type }, player) {
    const hero = player.get(Heroes).find(uuid);
    if (!hero) return REFUSED;
    // Uses the same calculation as resetHero, but gives and changes nothing.
    return { returned: { entities: returned(hero, type).map(([kind, code, num]) => ({ kind, code, num })) } };
  },
  resetHero({ uuid, type, code: activity }, player) {
    const hero = player.get(Heroes).find(uuid);
    // The count is taken inside this condition, after the hero was found, so an unknown uuid
    // doesn't use up a reset. An activity that nobody registered is refused; without an activity
    // nothing is counted.
    if (!hero || (activity && !resetCounts.get(activity)?.(player))) return REFUSED;
    // Has to come before grow, because the refund is worked out from the levels or the code that
    // grow overwrites.
    const reward = give(player, returned(hero, type));
    const to = type === HeroGradeKind.Level ? asNew : { code: firstCode(hero) };
    return { ...grow(player, uuid, () => ({ costs: [], to })), reward };
  },

  // ---------------------------------------------------------------- handbook

  handbookRequest(_request, player) {
    const cast = player.get(Heroes).all.filter(({ transformLevel }) => transformLevel);
    const kindEntries = cast.map(hero => ({ heroKind: kindOf(hero), transformLevel: hero.transformLevel }));
    const bookInfo = player.get(HeroBook);
    return { books: bookInfo.books, kindEntries, bookInfo };
  },
  claimKindReward({ code, transformLevel }, player) {
    const bookInfo = player.get(HeroBook);
    // Without a transformLevel the claim is for the hero code itself, otherwise for a soul casting
    // stage of its kind.
    if (!transformLevel) return bookInfo.activate(code) ? { bookInfo } : REFUSED;
    const kind = kindOf({ code });
    const isReached = player
      .get(Heroes)
      .all.some(hero => kindOf(hero) === kind && hero.transformLevel >= transformLevel);
    const isAllowed = isReached && SoulCastState.breakStages.includes(transformLevel);
    // claimStage comes last because it records the claim; a stage that isn't reached must not be
    // marked.
    return isAllowed && bookInfo.claimStage(kind, transformLevel) ? { bookInfo } : REFUSED;
  },
  claimStarReward({ id }, player) {
    const bookInfo = player.get(HeroBook);
    const row = filled(StarExpRewardTable).get(id);
    // The id of a row is also the star experience it takes: row 50 can be claimed from 50 on, and
    // once.
    if (!row || bookInfo.starExp < id || bookInfo.claimedStarRewards.includes(id)) return REFUSED;
    bookInfo.claimedStarRewards.push(id);
    return { bookInfo, reward: give(player, row.rewards ?? []) };
  },

  // ---------------------------------------------------------------- void heroes

  voidBindPreview({ voidHeroUuid, boundHeroUuid }, player) {
    const heroes = player.get(Heroes);
    const hero = heroes.find(voidHeroUuid);
    // The binding is tried on a copy, so the hero stays unbound.
    return hero ? { previews: [heroes.recordOf({ ...hero, boundHeroUuid })] } : REFUSED;
  },
  voidBind({ voidHeroUuid, boundHeroUuid }, player) {
    const heroes = player.get(Heroes);
    const [hero, partner] = [heroes.find(voidHeroUuid), heroes.find(boundHeroUuid)];
    // A pair is one void hero and one that isn't, and neither may have a partner yet.
    if (!hero || !partner || !isVoid(hero) || isVoid(partner)) return REFUSED;
    if (hero.boundHeroUuid || partner.boundHeroUuid) return REFUSED;
    hero.boundHeroUuid = boundHeroUuid;
    partner.boundHeroUuid = voidHeroUuid;
    if (partner.pos) hero.pos = 0; // the two don't stand in one team
    player.get(Formations).leave(voidHeroUuid, boundHeroUuid);
    player.get(FuncTeams).leave(voidHeroUuid, boundHeroUuid);
    player.get(Lineups).leave(voidHeroUuid, boundHeroUuid);
    player.afterAnswer(() => heroes.onGrown(hero));
    return { heros: [hero, partner].map(each => heroes.recordOf(each)) };
  },
  voidUnbind({ voidHeroUuid }, player) {
    const heroes = player.get(Heroes);
    const hero = heroes.find(voidHeroUuid);
    const partner = heroes.find(hero?.boundHeroUuid ?? '');
    // charge is the last link of the chain, so nothing is paid when the hero or its partner can't
    // be found.
    const cost = hero && partner && charge(player, settingOf<Thing[]>('heroUnbindPrice'));
    if (!cost) return REFUSED;
    hero.boundHeroUuid = partner.boundHeroUuid = '';
    player.afterAnswer(() => heroes.onGrown(hero));
    return { heroes: [hero, partner].map(each => heroes.recordOf(each)), cost };
  },
});

/** Whose levels the hero has: a void one shares its partner's. */
function leaderOf(player: Player, uuid: string): string {
  // An unbound void hero, or an unknown uuid, stands for itself.
  const hero = player.get(Heroes).find(uuid);
  return (hero && isVoid(hero) && hero.boundHeroUuid) || uuid;
}

/** What a hero becomes, and the price. */
interface Step {
  /**
   * An empty list means free, as for resets.
   */
  costs: readonly Thing[];
  to: Partial<KeptHero>;
}

/** Nothing happens without a next step, or without the money for it. */
function grow(player: Player, uuid: string, stepOf: (hero: KeptHero) => Step | false | undefined) {
  const heroes = player.get(Heroes);
  const hero = heroes.find(uuid);
  const step = hero && stepOf(hero);
  const cost = step && charge(player, step.costs);
  if (!cost) return REFUSED;
  // Kept before the assignment, which may overwrite the level that the deed below is measured
  // against.
  const { level } = hero;
  Object.assign(hero, step.to);
  heroes.onGrown(hero);
  // Going from level 10 to 15 counts 5; a new star leaves the level alone and counts 1. Free
  // steps, resets among them, don't count.
  if (step.costs.length) did(player, Deed.HeroRaised, Math.max(1, hero.level - level));
  player.get(HeroSlots).follow();
  return { hero: heroes.recordOf(hero), cost };
}

/** The hero is at level 1 again, and the player has what its levels have cost. */
export function resetLevels(player: Player, uuid: string) {
  const heroes = player.get(Heroes);
  // The uuid must belong to the player. grow changes this same object, so the record made at the
  // end shows the hero after the reset.
  const hero = heroes.find(uuid)!;
  const reward = give(player, returned(hero, HeroGradeKind.Level));
  grow(player, uuid, () => ({ costs: [], to: asNew }));
  return { heroes: [heroes.recordOf(hero)], reward };
}

/** The heroes who stand elsewhere now. */
function arrange(player: Player, team: readonly string[]) {
  const heroes = player.get(Heroes);
  const moved = heroes.arrange(team);
  return moved ? { heroes: moved.map(hero => heroes.recordOf(hero)) } : REFUSED;
}

function train({ code, potentialLevel, potentialAttrs }: KeptHero, count: number): Step | false {
  const { potentialAttrs: caps = [], trainCost = [] } = rules.potentialRow(code, potentialLevel) ?? {};
  const shares = caps.map(([, cap], i) => (potentialAttrs[i + 1] ?? 0) / cap);
  // The attribute that lags most decides how many trainings are left. With a cap of 200 and a
  // value of 60 its share is 0.3, and 0.7 / 0.1 rounds to 7; without rounding, floating point
  // would fall just short. No caps at all give a share of 1, so nothing is left and the training
  // is refused.
  const left = Math.round((1 - Math.min(1, ...shares)) / TRAINING);
  const trainings = Math.min(count, left);
  // Continuing with 60 of 200, two trainings lead to a share of 0.5 and a value of 100. Attributes
  // that are further along stop at their cap.
  const trained = caps.map(([, cap], i) => Math.min(cap, Math.round(cap * (shares[i]! + trainings * TRAINING))));
  // Only trainings that take place are paid, even if the request asks for more.
  const costs = trainCost.slice(0, 1).map(([kind, item, num]): Thing => [kind, item, num * trainings]);
  return (
    trainings > 0 && { costs, to: { potentialAttrs: Object.fromEntries(trained.map((value, i) => [i + 1, value])) } }
  );
}

/** What comes back when the hero loses its levels, or its stars. */
function returned(hero: KeptHero, kind: HeroGradeKind): Thing[] {
  if (kind === HeroGradeKind.Level) {
    // Each grade was paid from the one below: sectionLevel 2 returns the costs of grades 0 and 1.
    // Likewise level 5 returns the four steps from level 1.
    const grades = Array.from({ length: hero.sectionLevel }, (_, grade) => rules.gradeCost(grade));
    return summed([...rules.levelCostSum(1, hero.level - 1), ...grades.flat()]);
  }
  const { initStar: last } = rowOf(hero);
  // The star costs of all rows below the hero's present star; its own row would price a step not
  // yet taken.
  const stars = rules.rowsOfKind(kindOf(hero)).filter(({ initStar }) => initStar < last);
  return summed(stars.flatMap(star => rules.starCost(star.code)));
}

/**
 * Star 0 of the same kind, where a star reset ends.
 */
const firstCode = (hero: KeptHero) => rules.codeOfKind(kindOf(hero), 0);
