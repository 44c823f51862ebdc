import { expect, test } from 'vitest';
import { ConfigTable } from '../../core/tables/ConfigTable';
import { fill } from '../../core/tables/testing';
import { AdvPhase, AdvScheduleKind, getPhase, getScheduleTime } from './advSchedule';

/** Zoned, in the week of Monday the 19th. */
const at = (text: string) => Date.parse(`2026-01-${text}Z`) / 1000;

test.each([
  ['19T07:59:59', AdvPhase.Closed, '19T08:00:00'],
  ['19T08:00:00', AdvPhase.Enrolling, '19T08:00:00'],
  ['20T00:00:00', AdvPhase.Enrolling, undefined],
  ['20T12:00:00', AdvPhase.Preparing, undefined],
  ['21T00:00:00', AdvPhase.Challenging, undefined],
  ['25T22:00:00', AdvPhase.Challenging, '26T08:00:00'],
  ['25T22:00:01', AdvPhase.Closed, '26T08:00:00'],
])('at %s the contest stands at %i', (now, phase, next) => {
  fill(ConfigTable, ['AdvSchedule', '[[1,8,0,0],[2,0,0,0],[3,0,0,0],[7,22,0,0]]', '', 1]);
  expect(getPhase(at(now))).toBe(phase);
  expect(getScheduleTime(AdvScheduleKind.NextEnrolStart, at(now))).toBe(next && at(next));
});

test('without a plan there is no contest', () => {
  fill(ConfigTable);
  expect([getPhase(), getScheduleTime(AdvScheduleKind.NextEnrolStart)]).toEqual([AdvPhase.Closed, undefined]);
});
