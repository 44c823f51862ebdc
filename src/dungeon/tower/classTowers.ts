import { derived } from '../../core/tables/derived';
import { weekdayOf } from '../../core/time/calendar';
import { TimeMgr } from '../../core/time/TimeMgr';
import { FeatureId } from '../../data/FeatureId';
import type { HeroClass } from '../../data/HeroClass';
import { RankType } from '../../data/RankType';
import { RedDotKey } from '../../data/RedDotKey';
import type { TowerRules } from './Tower';
import { ProfTower1Table, ProfTower2Table, ProfTower3Table, ProfTowerScheduleTable } from './towerTables';

interface ClassTowerRules extends TowerRules {
  /** Below the first one, that the player can fight, and that a box waits. */
  readonly dots: readonly [tower: RedDotKey, fight: RedDotKey, box: RedDotKey];
}

const { ClassTower1, ClassTower1A, ClassTower1B } = RedDotKey;
const { ClassTower2, ClassTower2A, ClassTower2B } = RedDotKey;
const { ClassTower3, ClassTower3A, ClassTower3B } = RedDotKey;

/** All class towers. Another one is a row here, and its floors. */
export const classTowers: readonly ClassTowerRules[] = [
  {
    feature: FeatureId.ProfTower1,
    name: '玄阴塔',
    floors: ProfTower1Table,
    rankType: RankType.ProfTower1Rank,
    ticket: 34400003,
    look: 'blue',
    scenery: 'snow_peak',
    dots: [ClassTower1, ClassTower1A, ClassTower1B],
  },
  {
    feature: FeatureId.ProfTower2,
    name: '两仪塔',
    floors: ProfTower2Table,
    rankType: RankType.ProfTower2Rank,
    ticket: 34400002,
    look: 'green',
    scenery: 'forest_peak',
    dots: [ClassTower2, ClassTower2A, ClassTower2B],
  },
  {
    feature: FeatureId.ProfTower3,
    name: '烈阳塔',
    floors: ProfTower3Table,
    rankType: RankType.ProfTower3Rank,
    ticket: 34400004,
    look: 'red',
    scenery: 'lava_peak',
    dots: [ClassTower3, ClassTower3A, ClassTower3B],
  },
];

interface Opening {
  /** Monday 1 to Sunday 7. */
  readonly days: readonly number[];
  readonly classes: readonly HeroClass[];
}

/** By the towers' functions. The first day of the table that lists a tower tells whom it admits. */
const openings = derived(ProfTowerScheduleTable, rows => {
  const known = new Map<number, Opening>();
  for (const { code, heroClass = [] } of rows.getValues()) {
    for (const [tower, ...classes] of heroClass) {
      const { days, classes: first } = known.get(tower) ?? { days: [], classes };
      known.set(tower, { days: [...days, code], classes: first });
    }
  }
  return known;
});

/** When a class tower is open, and for whom. One that no day lists stays closed. */
export const openingOf = (feature: FeatureId): Opening => openings().get(feature) ?? { days: [], classes: [] };

export const isOpenToday = (feature: FeatureId): boolean =>
  openingOf(feature).days.includes(weekdayOf(TimeMgr.Ins.serverTime(false)));
