import type { BuffHandler } from '../world/BuffHandler';
import { newRes, postRes } from '../world/results';
import { takeBuffs } from '../world/unitBuffs';

/** Ends the holder's buffs of the kinds in the arguments. */
export const dispel: BuffHandler = {
  onAdd(holder, { args }, world) {
    const ended = takeBuffs(holder, world, ({ kind }) => args.includes(kind));
    if (ended.length) {
      const record = newRes(holder);
      record.buffDel = ended;
      postRes(record, world);
    }
    return true;
  },
};
