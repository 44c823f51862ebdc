import { expect, test } from 'vitest';
import { ConfigTable } from '../../core/tables/ConfigTable';
import {
  dayPhase,
  HighPVPDayPhase,
  HighPVPStageType,
  hourOfDay,
  isSeason,
  matchHour,
  seasonStart,
  stageAt,
  weekNo,
} from './championshipClock';

/** Server seconds: that time in the server's zone. */
const at = (time: string) => Date.parse(`${time}+08:00`) / 1000;
const dateOf = (time = Number.NaN) => new Date(time * 1000 + 8 * 3_600_000).toISOString().slice(0, 16);

test.each([
  ['2027-01-03T23:59:59', '2027-01-04T00:00', false, 2],
  ['2027-01-04T00:00', '2027-01-04T00:00', true, 1],
  ['2027-01-10T23:59:59', '2027-01-04T00:00', true, 1],
  ['2027-01-11T00:00', '2027-01-18T00:00', false, 2],
])('at %s the season begins at %s', (time, start, isOn, week) => {
  expect([dateOf(seasonStart(at(time))), isSeason(at(time)), weekNo(at(time))]).toEqual([start, isOn, week]);
});

test('the oldest seasons came every four weeks, a week before the date in the settings', () => {
  const time = at('2023-11-01T12:00');
  expect([seasonStart(time), stageAt(time), dayPhase(time), isSeason(time)]).toEqual([
    undefined,
    undefined,
    undefined,
    false,
  ]);
  ConfigTable.parse(`\r\n\r\n\r\n\r\nhighPvpFirstSeason\t[${at('2023-10-16T00:00')},1]`);
  expect([dateOf(seasonStart(time)), weekNo(time)]).toEqual(['2023-11-06T00:00', 4]);
});

const { Group, Top32, Top16, Finals } = HighPVPStageType;
const { Grouping, GroupStage, Waiting, Betting, Fighting } = HighPVPDayPhase;

test.each([
  ['2027-01-04T05:59:59', Group, Grouping],
  ['2027-01-04T06:00', Group, GroupStage],
  ['2027-01-04T20:59:59', Group, GroupStage],
  ['2027-01-04T21:00', Top32, Waiting],
  ['2027-01-05T18:00', Top32, Waiting],
  ['2027-01-05T18:00:01', Top32, Betting],
  ['2027-01-05T19:59:59', Top32, Betting],
  ['2027-01-05T20:00', Top32, Fighting],
  ['2027-01-05T21:00', Top16, Waiting],
  ['2027-01-10T20:59:59', Finals, Fighting],
  ['2027-01-10T21:00', undefined, Waiting],
  ['2027-01-11T00:00', undefined, undefined],
])('%s', (time, stage, phase) => {
  expect([stageAt(at(time)), dayPhase(at(time))]).toEqual([stage, phase]);
});

test('hours are those of the server', () => {
  const evening = { start: at('2027-01-10T20:00'), end: at('2027-01-10T21:00') };
  expect(matchHour(Finals, at('2027-01-05T12:00'))).toEqual(evening);
  expect([hourOfDay(18, at('2027-01-05T00:00')), hourOfDay(18, at('2027-01-05T23:59:59'))]).toEqual(
    Array(2).fill(at('2027-01-05T18:00')),
  );
});
