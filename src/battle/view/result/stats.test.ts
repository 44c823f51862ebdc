import { expect, test, vi } from 'vitest';
import { BattleResult } from '../../../data/BattleEnum';
import { BuffKind } from '../../../data/BuffKind';
import { Label } from '../../../engine/components/Label';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import { enterGame } from '../../../testing';
import { openView } from '../../../ui/view/testing';
import { ProgressBarEx } from '../../../ui/widgets/ProgressBarEx';
import { BattleRecord } from '../../BattleRecord';
import { countDeeds } from '../../countDeeds';
import { BattleStatsPopup } from './BattleStatsPopup';
import { statsRows } from './statsRows';

const { Win, Lose, Draw } = BattleResult;
const unit = (entityId: number) => ({ entityId, code: 41000001, level: 7, dermaCode: 0 });

/** Two attackers and a companion against one defender, whom the player may be. */
const recordOf = (battleResult: BattleResult, defends = false) => {
  const record = new BattleRecord({
    battleResult,
    teams: [
      { camp: 1, units: [unit(1002), unit(1001)], destiny: { entityId: 1099, level: 1, dermaCode: 0 } },
      { camp: 2, units: [unit(2001)], roleInfo: { roleId: 5, name: '守方' } },
    ],
    entityResults: [
      { entityId: 1001, hurt: 300n, cure: 0, life: 0, damageTaken: 50 },
      { entityId: 1002, hurt: 123_456, cure: 0, life: 0, damageTaken: 100 },
    ],
  } as never);
  record.ownerRoleId = defends ? 5 : 1;
  return record;
};

test('rows stand in the order of the ids, each beside the best of its team', () => {
  const record = recordOf(Win);
  const best = { mostHurt: 123_456, mostCure: 0, mostTaken: 100 };
  expect(statsRows(record.teams[0]!, record)).toMatchObject([
    { index: 1, entityId: 1001, hurt: 300, damageTaken: 50, ...best },
    { index: 0, entityId: 1002, hurt: 123_456, damageTaken: 100, ...best },
    { index: 2, entityId: 1099, code: 0, modelId: 10001, hurt: 0, ...best },
  ]);
});

const textsOf = (view: BattleStatsPopup, name: string) =>
  view
    .g(name)
    .getComponentsInChildren(Label)
    .filter(({ isLive }) => isLive)
    .map(({ string }) => string);

test.each<[string, BattleResult, defends: boolean, left: string, right: string]>([
  ['attackers win', Win, false, '胜利', '失败'],
  ['defenders hold out', Lose, false, '失败', '胜利'],
  ['in a draw both have won', Draw, false, '胜利', '胜利'],
  ['a player who defends stands on the left', Win, true, '失败', '胜利'],
])('%s', (_, battleResult, defends, ...results) => {
  enterGame();
  const view = openView(BattleStatsPopup, { record: recordOf(battleResult, defends) });
  expect([1, 2].map(place => textsOf(view, `result${place}`)[0])).toEqual(results);
  expect(textsOf(view, `name${defends ? 1 : 2}`)).toEqual(['守方']);
});

test('a row shows its numbers and tells whoever opened the window of a tap', () => {
  enterGame();
  const record = recordOf(Win);
  const onRow = vi.fn();
  const view = openView(BattleStatsPopup, { record, onRow });
  clock.advance(0.5);
  const rows = view.g('rows1').getComponentsInChildren(ProgressBarEx);
  expect(rows.slice(0, 6).map(({ progress }) => Math.round(progress * 100))).toEqual([0, 0, 50, 100, 0, 100]);
  expect(textsOf(view, 'rows1')).toEqual(expect.arrayContaining(['300', '12.34万', '0']));
  tap(view.g('unit'));
  expect(onRow).toHaveBeenCalledWith(record, expect.objectContaining({ entityId: 1001 }));
});

test("blows and cures count for who did them; burns are nobody's", () => {
  const blow = (entityId: number, casterId: number, value: number) => ({ entityId, casterId, value });
  const actionResults = [blow(2001, 1001, -30), blow(1001, 1001, 10)];
  const endResults = [{ ...blow(2001, 0, 0), buffValues: [{ kind: BuffKind.Firing, value: -5 }] }];
  const units = [
    { id: 1001, life: 7 },
    { id: 2001, life: -3 },
  ];
  expect(countDeeds({ rounds: [{ actionResults, endResults }], units } as never)).toEqual([
    { entityId: 1001, hurt: 30, cure: 10, life: 7, damageTaken: 0 },
    { entityId: 2001, hurt: 0, cure: 0, life: 0, damageTaken: 35 },
  ]);
});
