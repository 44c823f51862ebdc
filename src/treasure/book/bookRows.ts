import { listOf } from '../../core/base/readJson';
import { riseOf } from '../../hero/growth/riseRows';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { AttrRow } from '../../ui/common/attr/HeroAttrItemComponent';
import { NO_RISE, type RiseRow } from '../../ui/common/attr/UpArrowLabel';
import type { SkillIconData } from '../../ui/common/skill/SkillTipIcon';
import { skillsOfBook, starRow } from './bookRules';
import type { Attrs } from './bookTables';
import { CelestialBookModule } from './CelestialBookModule';

// What windows about books list.

export const attrRows = (attrs: Attrs | undefined): AttrRow[] =>
  listOf(attrs).map(([kind, value]) => ({ kind, value, valuePrefix: '+', toFixed: 2 }));

/** What more stars make of each attribute. Those that stay as they are have no new number. */
export function starRises(code: number, star: number, newStar = star + 1): RiseRow[] {
  const before = new Map(listOf(starRow(code, star)?.attrs));
  return listOf(starRow(code, newStar)?.attrs).map(([id, value]) => {
    const old = before.get(id) ?? 0;
    const { attrValue } = EntityConfigUtil;
    return riseOf(id, attrValue(id, old), value > old ? attrValue(id, value) : NO_RISE);
  });
}

/** All that a book can do with so many stars. What asks for a higher level than that is locked. */
export const bookSkills = (code: number, star: number, bookLevel: number): (SkillIconData & { code: number })[] =>
  skillsOfBook(code, star).map(({ skillId, level }) => ({
    code: skillId,
    unlock: bookLevel >= level,
    unlockTips: `天书达到${level}级后解锁`,
    showSkillType: false,
  }));

/** The same of the player's own copy. Without one everything is locked. */
export function ownSkills(code: number): SkillIconData[] {
  const { bookLevel } = CelestialBookModule.Ins;
  const book = CelestialBookModule.Ins.getBook(code);
  return bookSkills(code, book?.starLv ?? 0, book ? bookLevel : -1);
}

/** The skill that more stars bring, with the one that it takes the place of, if any. Nothing when all stay the same. */
export function newSkill(code: number, star: number, newStar = star + 1): { old?: number; skill: number } | undefined {
  const [before, after] = [star, newStar].map(each => skillsOfBook(code, each).map(({ skillId }) => skillId));
  const place = after!.findIndex((skill, i) => skill !== before![i]);
  if (place < 0) return undefined;
  const added = after!.findLast(skill => !before!.includes(skill))!;
  return after!.length === before!.length ? { old: before![place], skill: after![place]! } : { skill: added };
}
