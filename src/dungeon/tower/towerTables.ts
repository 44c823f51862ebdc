import { json, num, rewards, text } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';

const floor = {
  id: num,
  /** Above the battle: the part of the tower. */
  floorTitle: text,
  name: text,
  /** Of those who wait there. */
  power: num,
  /** For a victory. */
  floorReward: rewards,
  /** In the box that ends a stretch of floors; most floors have none. */
  boxReward: rewards,
};

/** [a unit in `UnitAttrTable`]; nothing where nobody stands. */
const monster = json<readonly [number]>();
const monsters = {
  monster1: monster,
  monster2: monster,
  monster3: monster,
  monster4: monster,
  monster5: monster,
};

/** The floors of the lock-demon tower, one after the other. */
export const DemonTowerTable = defineTable('DemonTowerTable', { ...floor, ...monsters });

const classFloors = <Name extends string>(name: Name) =>
  defineTable(name, {
    ...floor,
    /** [who is seen there]: a unit in `UnitAttrTable`. */
    models: monster,
    ...monsters,
  });

/** The floors of the class towers. */
export const ProfTower1Table = classFloors('ProfTower1Table');
export const ProfTower2Table = classFloors('ProfTower2Table');
export const ProfTower3Table = classFloors('ProfTower3Table');

export type TowerFloorRow = RowOf<typeof DemonTowerTable> & Partial<RowOf<typeof ProfTower1Table>>;

/** On which days of the week the class towers are open, and for whom. */
export const ProfTowerScheduleTable = defineTable('ProfTowerScheduleTable', {
  /** Monday 1 to Sunday 7. */
  code: num,
  /** [the tower's `FeatureId`, and the two classes that it admits] */
  heroClass: json<readonly (readonly [tower: number, ...classes: number[]])[]>(),
});
