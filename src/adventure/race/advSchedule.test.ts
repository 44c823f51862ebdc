import { expect, test } from 'vitest';
import { ConfigTable } from '../../core/tables/ConfigTable';
import { fill } from '../../core/tables/testing';
import { AdvPhase, AdvScheduleKind, getPhase, getScheduleTime } from './advSchedule';

const { Enrolling, Preparing, Challenging, Closed } = AdvPhase;

/** As the device's calendar reads it, in the week of Monday the 19th. */
const at = (day: number, ...time: number[]) => new Date(2026, 0, day, ...time).getTime() / 1000;

const usual = '[[1,8,0,0],[3,23,59,59],[4,0,0,0],[7,22,0,0]]';
const withPause = '[[1,0,0,0],[2,0,0,0],[3,0,0,0],[7,22,0,0]]';

test.each([
  ['before the enrolment', usual, at(19, 7), Closed, at(19, 8)],
  ['its last second', usual, at(21, 23, 59, 59), Enrolling, undefined],
  ['the second after it', usual, at(22), Challenging, undefined],
  ['the last second of the challenge', usual, at(25, 22), Challenging, at(26, 8)],
  ['the second after it', usual, at(25, 22, 0, 1), Closed, at(26, 8)],
  ['a pause before the challenge', withPause, at(20, 12), Preparing, undefined],
  ['nothing planned', '', at(20, 12), Closed, undefined],
])('%s', (_, schedule, now, phase, next) => {
  fill(ConfigTable, ['AdvSchedule', schedule, '', 1]);
  expect([getPhase(now), getScheduleTime(AdvScheduleKind.NextEnrolStart, now)]).toEqual([phase, next]);
});
