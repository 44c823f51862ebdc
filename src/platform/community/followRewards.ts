import { listOf, readJson } from '../../core/base/readJson';
import { ConfigTable } from '../../core/tables/ConfigTable';
import type { Things } from '../../ui/common/item/ItemGrid';
import { platformPort } from '../platformPort';

/** JSON in `ConfigTable`: a list of things for each `Followed`. With "_" and its name, a channel has a row of its own. */
const KEY = 'communityReward';

export enum Followed {
  Circle = 0,
  Account = 1,
  Channel = 2,
}

const usual: Readonly<Record<Followed, Things>> = {
  [Followed.Circle]: [[1, 1, 1]],
  [Followed.Account]: [[1, 1, 2]],
  [Followed.Channel]: [[1, 1, 3]],
};

/** What the game promises to those who follow it. */
export function followRewards(what: Followed): Things {
  const row = ConfigTable.get(`${KEY}_${platformPort.config().channel}`) ?? ConfigTable.get(KEY);
  const lists = listOf(readJson<readonly (readonly number[])[][]>(row?.param, KEY));
  const things = listOf(lists[what]);
  return things.length ? things : usual[what];
}
