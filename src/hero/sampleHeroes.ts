import { ProtoCodec } from '../net/message/ProtoCodec';
import { Hero } from '../net/records/Hero';
import { SummonerInfo } from '../net/records/Summoner';
import { SummonerModule } from '../player/summoner/SummonerModule';
import { codeOfKind, skillAt } from './growth/heroRules';
import { HeroModule } from './HeroModule';
import { HandbookInfo, HeroCollectEntry } from './HeroMsg';
import { HeroTable } from './HeroTable';

const grown = { sectionLevel: 5, awakeLevel: 4, transformLevel: 13, potentialLevel: 2 };

/** Star, kind, level, and what else is special. */
const samples: readonly [star: number, kind: number, level: number, fields?: Partial<Hero>][] = [
  [40, 401, 100, { pos: 1, ...grown }],
  [26, 409, 72, { pos: 2, sectionLevel: 3, awakeLevel: 1 }],
  [10, 304, 41, { pos: 3, sectionLevel: 2 }],
  [4, 301, 20, { pos: 4, dermaCode: 210301 }],
  [1, 206, 12],
  [0, 109, 1],
  [0, 110, 1],
  [0, 10, 1],
  [0, 801, 1],
  [26, 802, 72, { sectionLevel: 3, heroClass: 5, boundHeroUuid: '409' }],
];

/** Heroes for the preview, from new to fully grown. Their uuids are their kinds: "401" is 凌霄 at the last star. */
export function sampleHeroes(): void {
  SummonerModule.Ins.setInfo(ProtoCodec.create(SummonerInfo, { level: 100, grade: 5 }));
  const heroes = samples.map(([star, kind, level, fields]) => {
    const { code, heroClass, baseAttrs = [], skillUnlockGrades = [] } = HeroTable.get(codeOfKind(kind, star))!;
    const attrs = Object.fromEntries(baseAttrs.map(([id, value]) => [id, value * Math.ceil(level / 4)]));
    const { awakeLevel = 0, sectionLevel = 0 } = fields ?? {};
    const slots = [0, 1, 2, 3, 4].filter(slot => (skillUnlockGrades[slot] ?? 0) <= sectionLevel);
    const skills = slots.map(slot => ({ code: skillAt({ code, awakeLevel }, slot) }));
    const fightCap = 1200 * level + 300 * star;
    const record = { uuid: `${kind}`, code, level, starLevel: star, heroClass, attrs, skills, fightCap };
    return ProtoCodec.create(Hero, { ...record, ...fields });
  });
  HeroModule.Ins.onHeroList({ heroes });
  HeroModule.Ins.onHandbook({
    books: heroes.map(({ code }) => ProtoCodec.create(HeroCollectEntry, { code, num: 1 })),
    bookInfo: ProtoCodec.create(HandbookInfo, {
      activatedCodes: [heroes[0]!.code],
      claimedStarRewards: [10],
      starExp: 27,
    }),
  });
}
