import type { Fish } from '../net/records/Fish';
import { SpiritTable } from './fishingTables';

const qualityOf = ({ code }: Fish) => SpiritTable.get(code)?.quality ?? 0;

/** For sorting: better ones first, and older ones among their like. */
export const betterSpirit = (a: Fish, b: Fish): number => qualityOf(b) - qualityOf(a) || b.age - a.age;
