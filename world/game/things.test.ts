import { expect, test } from 'vitest';
import type { Thing } from '../../src/bag/item/ItemTable';
import { Bag } from './bag/bag';
import { Player } from './server/Player';
import { charge, give } from './things';

const ITEM = 30000002;

test.each<[name: string, price: Thing[], times: number, left: number]>([
  ['what there is', [[3, ITEM, 4]], 2, 2],
  ['too little of it', [[3, ITEM, 4]], 3, 10],
  ['one thing named twice', [[3, ITEM, 6], [3, ITEM, 6]], 1, 10], // biome-ignore format: one row
  ['too little of another', [[3, ITEM, 1], [3, 30000001, 1]], 1, 10], // biome-ignore format: one row
  ['what nobody keeps', [[3, ITEM, 1], [99, 1, 1]], 1, 10], // biome-ignore format: one row
  ['less than nothing', [[3, ITEM, 1]], -5, 10],
])('a price is paid whole or not at all: %s', (_, price, times, left) => {
  const player = new Player();
  give(player, [[3, ITEM, 10]]);
  const cost = charge(player, price, times);
  expect([player.get(Bag).count(ITEM), cost !== undefined]).toEqual([left, left < 10]);
});
