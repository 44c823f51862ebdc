import { EATYE } from '../../../data/EATYE';
import { ActModule } from '../../ActModule';
import { type ItemRaceConfig, supplyOf } from './races';

/** What racers use; 0 while nobody has said so. */
export function raceItem(race: number): number {
  const supply = ActModule.Ins.getInfo<readonly [item: number]>(supplyOf(race));
  return supply?.config?.[0] ?? 0;
}

export const itemRaceCost = (race: number = EATYE.Act368) =>
  ActModule.Ins.getInfo<ItemRaceConfig>(race)?.config?.t_const?.cost[0];
