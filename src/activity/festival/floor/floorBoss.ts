import { heroOfUnit } from '../../../boss/bossHero';
import { HeroModule } from '../../../hero/HeroModule';
import { unitsOf } from './floors';

/** In `UnitAttrTable`. The boss has the flag. */
export type FloorUnit = readonly [code: number, isBoss?: 0 | 1];

/**
 * Who stands for a floor: the last of its units with the flag, else the first one. Some activities have the line-up as
 * JSON. Nobody stands for a floor without units.
 */
export function floorBoss(lineup: string | readonly FloorUnit[]): { hero: number; name: string } | undefined {
  const units = unitsOf(lineup);
  const [unit] = units.findLast(([, isBoss]) => isBoss) ?? units[0] ?? [];
  const hero = heroOfUnit(unit);
  return hero ? { hero, name: HeroModule.Ins.heroName(hero) ?? '' } : undefined;
}
