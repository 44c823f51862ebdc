import { expect, test } from 'vitest';
import '../../net/entity/index';
import { ConfigTable } from '../../core/tables/ConfigTable';
import { fill } from '../../core/tables/testing';
import { DAY } from '../../core/time/calendar';
import { ServerClock } from '../../core/time/ServerClock';
import { CurrencyTable } from '../../data/tables/CurrencyTable';
import { SeasonState } from './QualifyingEnum';
import { QualifyingTierModel } from './QualifyingTierModel';
import { QualifyingTierTable } from './qualifyingTables';
import { incomeSteps } from './rewards/incomeSteps';
import { incomeAfter, winsNeeded } from './seasonWarRules';
import { incomeRises } from './tier/incomeRises';

const HOUR = 3600;
const { Unopen, Open, Rest } = SeasonState;

/** 15:00 at the server, which is eight hours ahead of this device. */
const FIRST = Date.UTC(2026, 0, 5, 7) / 1000;
/** The midnight before it. */
const START = FIRST - 15 * HOUR;

test.each([
  ['the second before the first season', START - 1, Unopen, 0, 0],
  ['its first second', START, Open, 7 * DAY, 0],
  ['its last second', START + 7 * DAY - 1, Open, 1, 0],
  ['the first second of the rest', START + 7 * DAY, Rest, 0, DAY],
  ['the next season', START + 8 * DAY, Open, 7 * DAY, 0],
])('seasons begin at the server’s midnight: %s', (_, now, state, settleIn, startIn) => {
  fill(ConfigTable, ['QualifyingSeasonTime', `[${FIRST},7,1]`, '', 1]);
  ServerClock.Ins.zoneShift = 8 * HOUR;
  expect(QualifyingTierModel.getSeasonStatus(now)).toEqual({ state, settleIn, startIn });
});

test.each([
  ['a clock that is behind the server’s', -5, { seconds: 0, periods: 0, isFull: false }],
  ['less than a period', 599, { seconds: 599, periods: 0, isFull: false }],
  ['up to the cap', 7200, { seconds: 7200, periods: 12, isFull: true }],
  ['beyond it', 9000, { seconds: 7200, periods: 12, isFull: true }],
])('income adds up: %s', (_, seconds, income) => {
  expect(incomeAfter(seconds, { incomePeriod: 600, incomeCap: 7200 })).toEqual(income);
});

test('half of the games win a promotion', () => {
  expect([2, 3, 4, 5].map(winsNeeded)).toEqual([1, 2, 2, 3]);
});

test('beyond the table there are more stars, and tiers without stars have only a name', () => {
  const tier = (code: number, stars: number, group: number, name: string) => [
    code,
    '',
    '',
    '',
    0,
    0,
    '',
    '',
    600,
    7200,
    stars,
    group,
    group,
    name,
    '',
    `idle${group}`,
  ];
  fill(QualifyingTierTable, tier(1, 0, 1, '凡尘'), tier(2, 0, 2, '问道'), tier(3, 1, 2, '问道'));
  expect([0, 1, 2, 3, 5].map(QualifyingTierModel.getTierName)).toEqual([
    '未知段位',
    '凡尘',
    '问道 0星',
    '问道 1星',
    '问道 3星',
  ]);
  expect(QualifyingTierModel.getTier(5)).toMatchObject({ code: 5, badgeAnim: 'idle2', incomeCap: 7200 });
});

test('the income is told by the tiers in which it rises, and by the first of each group', () => {
  const tier = (code: number, group: number, gold: number) => [
    code,
    '',
    '',
    '',
    0,
    0,
    '',
    gold ? `[[1,2,${gold}]]` : '',
    600,
    7200,
    1,
    group,
    group,
    '问道',
    '',
    '',
  ];
  fill(QualifyingTierTable, tier(1, 1, 0), tier(2, 1, 100), tier(3, 1, 100), tier(4, 2, 100), tier(5, 2, 150));
  fill(CurrencyTable, [1, 2, 0, 3, '', '', '', '', 0, 0]);
  const steps = incomeSteps(4).map(({ level, reward, isOwn }) => [level, reward[0]?.num, isOwn]);
  expect(steps).toEqual([
    [1, undefined, false],
    [2, 600, false],
    [4, 600, true],
    [5, 900, false],
  ]);
  const rises = [
    [2, 5],
    [2, 4],
    [1, 2],
  ].map(pair => {
    const [before, after] = pair.map(code => QualifyingTierTable.get(code)!);
    return incomeRises(before!, after!).map(rise => [rise.before, rise.after]);
  });
  expect(rises).toEqual([[[600, 900]], [], [[0, 600]]]);
});
