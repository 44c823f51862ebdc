import { beforeEach, expect, test } from 'vitest';
import { ConfigTable } from '../../core/tables/ConfigTable';
import { fill } from '../../core/tables/testing';
import type { Sent } from '../../net/message/message';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { CanInfo, PowerInfo } from './FriendMsg';
import { TributeTable } from './TributeTable';
import {
  byTribute,
  CanGroup,
  CanType,
  canTypeOf,
  nextPowerIn,
  occupyTimeOf,
  quickOpenCost,
  refusalOf,
  tributeTexts,
} from './tribute';

const OWN = 100;
const NOW = 5000;
const can = (fields: Sent<typeof CanInfo> = {}) => ProtoCodec.create(CanInfo, { level: 1, ...fields });

beforeEach(() => {
  fill(TributeTable, [1, 0, '', '[60,120,180]', '[600,[[1,1,10]]]', '仙果', '', '', 0]);
  fill(ConfigTable, ['canPowerRecoverTime', '300', '', 0]);
});

test.each([
  ['nobody has one', can({ level: 0 }), undefined],
  ['it has yet to appear, whoever holds it', can({ refreshDt: NOW + 1, roleId: OWN }), CanType.MAKING],
  ['it is there', can({ refreshDt: NOW }), CanType.EMPTY],
  ['the player holds it', can({ roleId: OWN }), CanType.MINE],
  ['somebody else does', can({ roleId: 7 }), CanType.SNATCH],
])('%s', (_, info, type) => {
  expect(canTypeOf(info, NOW, OWN)).toBe(type);
});

test('the best tributes come first, free ones before others, then those to come, then players without any', () => {
  const rows = [
    ['none'],
    ['to come', 5, CanType.MAKING],
    ['mine', 2, CanType.MINE],
    ['held', 2, CanType.SNATCH],
    ['free', 2, CanType.EMPTY],
    ['best', 4, CanType.MINE],
  ] as const;
  const listed = rows.map(([name, level, canType]) => ({
    name,
    canInfo: level && { canInfo: can({ level }) },
    canType,
    canGroup: canType && (canType === CanType.MAKING ? CanGroup.SPECIAL : CanGroup.NORMAL),
  }));
  expect(listed.sort(byTribute).map(({ name }) => name)).toEqual(['best', 'free', 'held', 'mine', 'to come', 'none']);
});

test.each([
  ['without a tribute', can({ level: 0 }), [], tributeTexts.none],
  ['with three already, also the own one', can({ roleId: OWN }), [1, 2, 3], tributeTexts.full],
  ['with one of that level', can(), [1], tributeTexts.sameLevel],
  ['the own one may be looked at', can({ roleId: OWN }), [1], undefined],
  ['with one of another level', can(), [2], undefined],
])('who may turn to one: %s', (_, info, held, refusal) => {
  const heldCans = held.map(level => ({ canInfo: can({ level }) }));
  expect(refusalOf(info, heldCans, OWN)).toBe(refusal);
});

test('each occupation of a day takes longer, up to the last time', () => {
  expect([0, 1, 2, 9, undefined].map(num => occupyTimeOf(1, num))).toEqual([60, 120, 180, 180, 180]);
});

test.each([
  [1500, 30, 1200],
  [1200, 20, 600],
  [1, 10, 0],
  [0, 0, 0],
  [-5, 0, 0],
])('to open it %i seconds early costs %i, until %i are left', (left, num, until) => {
  expect(quickOpenCost(1, left)).toEqual({ price: [1, 1, num], until });
});

test('the next point of stamina is on its way only when the server says since when', () => {
  const waits = [0, NOW - 100, NOW - 300, NOW - 900].map(recoverDt =>
    nextPowerIn(ProtoCodec.create(PowerInfo, { recoverDt }), NOW),
  );
  expect([...waits, nextPowerIn(undefined, NOW)]).toEqual([0, 200, 0, 0, 0]);
});
