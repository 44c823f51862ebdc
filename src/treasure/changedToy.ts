import type { ToyRecord } from '../net/records/ToyRecord';
import { isPlain } from './ToyCounts';

/**
 * What has become of a treasure whose random attributes have changed, out of what the answer brings. With its first ones it
 * has left its stack, without any it lies in one again. `other` is the one that it exchanged them with.
 */
export function changedToy(before: ToyRecord, toys: readonly ToyRecord[] = [], other?: ToyRecord) {
  const alike = toys.filter(({ num, code, uuid }) => num > 0 && code === before.code && uuid !== other?.uuid);
  const own = alike.find(({ uuid }) => uuid === before.uuid);
  return isPlain(before) ? (alike.find(toy => !isPlain(toy)) ?? own) : (own ?? alike.find(isPlain));
}
