import { expect, test } from 'vitest';
import { filled } from '../../../world/tables/filled';
import { HeroClass } from '../../data/HeroClass';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { Hero } from '../../net/records/Hero';
import { HeroModule } from '../HeroModule';
import { HeroTable } from '../HeroTable';
import { filterClassOf, shownClassOf } from './heroClass';

test("a void hero has its partner's class; windows also know that of somebody else's hero", () => {
  filled(HeroTable);
  const hero = (uuid: string, code: number, more = {}) => ProtoCodec.create(Hero, { uuid, code, ...more });
  const [tank, bound, free, foreign] = [
    hero('tank', 41000010),
    hero('bound', 41000801, { boundHeroUuid: 'tank' }),
    hero('free', 41000801),
    hero('foreign', 41000801, { boundHeroUuid: 'theirs', heroClass: HeroClass.Shooter }),
  ] as const;
  HeroModule.Ins.addHeroes([tank, bound]);
  expect([tank, bound, free, foreign].map(filterClassOf)).toEqual([
    HeroClass.Tank,
    HeroClass.Tank,
    HeroClass.Pastor,
    HeroClass.Pastor,
  ]);
  expect([tank, bound, free, foreign].map(shownClassOf)).toEqual([
    HeroClass.Tank,
    HeroClass.Tank,
    HeroClass.Pastor,
    HeroClass.Shooter,
  ]);
});
