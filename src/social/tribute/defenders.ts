import { HeroPosModule } from '../../battle/formation/teams/HeroPosModule';
import { SlotFeature } from '../../data/GameConst';
import { HeroClass } from '../../data/HeroClass';
import { ElementSortOrder } from '../../data/HeroRace';
import { HeroModule } from '../../hero/HeroModule';
import { HeroTable } from '../../hero/HeroTable';
import type { Hero } from '../../net/records/Hero';

/** Who may defend a tribute of that level: nobody who defends one of another level. The main team comes first. */
export function defendersFor(level: number): Hero[] {
  const others = Object.entries(SlotFeature).filter(([each]) => Number(each) !== level);
  const teams = others.map(([, lineup]) => HeroPosModule.Ins.getPositions(lineup));
  // Without its function a team is only a stand-in, until the server has told of it.
  const busy = new Set(teams.flatMap(team => (team?.funcId ? (team.heroes ?? []) : [])).map(({ uuid }) => uuid));
  const free = HeroModule.Ins.heroes.filter(({ uuid }) => !busy.has(uuid));
  const ranked = free.map(hero => ({ hero, rank: rankOf(hero) }));
  return ranked.sort((a, b) => compare(a.rank, b.rank)).map(({ hero }) => hero);
}

/** The lower ones come first. */
function rankOf({ code, pos, starLevel, level }: Hero): readonly number[] {
  const { tier = 0, race = 0 } = HeroTable.get(code) ?? {};
  return [pos || Number.POSITIVE_INFINITY, -starLevel, tier, -level, -(ElementSortOrder[race] ?? 0), code];
}

/** The first number that differs decides. */
function compare(a: readonly number[], b: readonly number[]): number {
  const place = a.findIndex((value, i) => value !== b[i]);
  return place < 0 ? 0 : a[place]! - b[place]!;
}

/** Under which the list finds it. A void hero has its partner's class, if that one may defend too; else it has none. */
export function classAmong(heroes: readonly Hero[], { code, boundHeroUuid }: Hero): HeroClass {
  const { bindType = 0, heroClass = HeroClass.Common } = HeroTable.get(code) ?? {};
  const partner = bindType ? heroes.find(({ uuid }) => uuid === boundHeroUuid) : undefined;
  return partner ? (HeroTable.get(partner.code)?.heroClass ?? HeroClass.Common) : heroClass;
}
