import '../src/core/globals';
import '../src/bag/index';
import '../src/net/entity/index';
import { CurrencyType } from '../src/core/enums/CurrencyType';
import { RoleCounterStore } from '../src/core/storage/RoleCounterStore';
import { tableByName } from '../src/core/tables/defineTable';
import { useHeadlessDrivers } from '../src/engine/headless/drivers';
import { HeroModule } from '../src/hero/HeroModule';
import { HeroTable } from '../src/hero/HeroTable';
import { ProtoCodec } from '../src/net/message/ProtoCodec';
import { Hero } from '../src/net/records/Hero';
import { SummonerInfo } from '../src/net/records/Summoner';
import { SummonerModule } from '../src/player/summoner/SummonerModule';
import { tableNames, tableText } from '../world/tables/packTables';
import type { BenchRow } from './BenchRow';

const HEROES = 300;
const RUNS = 20;

/** Milliseconds, in the run in the middle. */
function usual(run: (i: number) => void): number {
  const times = Array.from({ length: RUNS }, (_, i) => {
    const start = performance.now();
    run(i);
    return performance.now() - start;
  });
  return times.sort((a, b) => a - b)[RUNS >> 1]!;
}

/** Nobody can pay for anything, so that every dot looks at all heroes. */
export default async function bench(): Promise<BenchRow[]> {
  useHeadlessDrivers();
  for (const name of tableNames()) tableByName(name)?.parse(tableText(name));
  SummonerModule.Ins.setInfo(ProtoCodec.create(SummonerInfo, { level: 100, grade: 5 }));
  const heroes = HeroModule.Ins;
  heroes.onLogin();
  const codes = HeroTable.store.getValues().toArray();
  const hero = (i: number, level: number) =>
    ProtoCodec.create(Hero, { uuid: `${i}`, code: codes[i % codes.length]!.code, level, pos: i < 5 ? i + 1 : 0 });
  const roster = Array.from({ length: HEROES }, (_, i) => hero(i, 10));
  const some = roster.slice(0, HEROES / 10);

  const listOf = (records: Hero[]) => () => {
    heroes.onHeroList({ heroes: [] });
    heroes.onHeroList({ heroes: records });
  };
  const few = usual(listOf(some));
  const all = usual(listOf(roster));
  const levelUp = usual(i => {
    RoleCounterStore.Ins.setCounter(CurrencyType.Gold, 20 - i);
    heroes.addHero(hero(0, 11 + i));
  });
  return [
    {
      name: `a level-up among ${HEROES} heroes, with all dots`,
      value: levelUp,
      unit: 'ms',
      limit: 'at most 5 ms',
      ok: levelUp <= 5,
    },
    {
      name: `${HEROES} heroes at the login`,
      value: all,
      unit: 'ms',
      peer: few,
      limit: 'at most 20 times a tenth of them: it grows with their number',
      ok: all <= 20 * few,
    },
  ];
}
