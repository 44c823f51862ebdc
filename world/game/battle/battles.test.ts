import { expect, test } from 'vitest';
import { RiskModule } from '../../../src/adventure/RiskModule';
import { RiskProxy } from '../../../src/adventure/RiskProxy';
import { RiskStageTable } from '../../../src/adventure/RiskStageTable';
import { WaveTable } from '../../../src/adventure/WaveTable';
import { BattleProxy } from '../../../src/battle/BattleProxy';
import type { BattleRecord } from '../../../src/battle/BattleRecord';
import { BattleModule } from '../../../src/battle/view/BattleModule';
import { BattleModuleEventType } from '../../../src/battle/view/BattleModuleEventType';
import { BattleResult } from '../../../src/data/BattleEnum';
import { BattleType } from '../../../src/data/BattleType';
import { enterGame } from '../../../src/testing';
import { veteran } from '../../states/veteran';
import { Adventure } from '../adventure/adventure';
import { Bag } from '../bag/bag';
import { Heroes } from '../hero/heroes';
import { neighbours, playerOf } from '../neighbours';
import type { Player } from '../server/Player';
import { battleOf, monsters, teamOf } from './battles';

/** The battles that have arrived, as they do. */
function arriving(): BattleRecord[] {
  const records: BattleRecord[] = [];
  const onAdded = (sender: BattleModule, uuid: unknown) => records.push(sender.getBattle(String(uuid))!);
  BattleModule.Ins.on(BattleModuleEventType.BattleAdded, onAdded, records);
  return records;
}

const resultsOf = ({ rounds }: BattleRecord) =>
  rounds.flatMap(({ startResults, actionResults, endResults }) =>
    [startResults, actionResults, endResults].flatMap(results => results?.toArray() ?? []),
  );

test('a challenge brings the whole battle, and everybody can see it again', () => {
  enterGame();
  const battles = arriving();
  BattleProxy.Ins.fightPlayer({ roleId: neighbours[3]! });
  const [battle] = battles as [BattleRecord];
  expect(battle.teams.map(({ units, roleInfo }) => [units!.length, roleInfo?.power])).toEqual([
    [4, expect.any(Number)],
    [5, expect.any(Number)],
  ]);
  const lives = new Map(resultsOf(battle).map(({ entityId, effect }) => [entityId, effect!.life]));
  // nobody hits the player's own figure
  for (const { entityId, life } of battle.entityResults!) expect(life).toBe(lives.get(entityId) ?? 1);
  const sum = (key: 'hurt' | 'damageTaken') => battle.entityResults!.reduce((all, unit) => all + unit[key], 0);
  expect(sum('damageTaken')).toBeGreaterThanOrEqual(sum('hurt'));
  expect(sum('hurt')).toBeGreaterThan(0);

  BattleModule.Ins.removeBattle(battle.uuid);
  BattleProxy.Ins.watchReplay({ uuids: [battle.uuid], argsId: 7 });
  BattleProxy.Ins.watchReplay({ uuids: ['unknown'] });
  expect(battles.slice(1)).toMatchObject([
    { battleType: BattleType.MainStage, isReplay: true, argsId: 7, rounds: { length: battle.rounds.length } },
  ]);
});

test('a won battle leads to the next wave, and the last one of a stage brings what it drops', () => {
  const player = enterGame();
  const battles = arriving();
  Object.assign(player.get(Adventure), { stage: 3, wave: 4 });
  const report = (battleResult: BattleResult, battleUuid = '') => {
    RiskProxy.Ins.report({ battleResult, battleUuid });
    const { stage, wave } = RiskModule.Ins.stageInfo!;
    return [stage, wave, player.get(Bag).count(30000002)];
  };
  const owned = player.get(Bag).count(30000002);
  const { Win, Lose } = BattleResult;
  expect(report(Lose)).toEqual([3, 4, owned]);
  expect(report(Win, 'another')).toEqual([3, 4, owned]);
  expect(report(Win, battles.at(-1)!.uuid)).toEqual([3, 5, owned]);
  expect(report(Win, battles.at(-1)!.uuid)).toEqual([4, 1, owned + 1]);
  expect(battles.map(({ battleType, teams }) => [battleType, teams[1]!.units!.length > 0])).toEqual(
    Array(4).fill([BattleType.Risk, true]),
  );
});

/** Of so many battles against the last wave of a stage. */
function winsOf(player: Player, stage: number): number {
  const wave = WaveTable.get(RiskStageTable.get(stage)!.waves.toArray().at(-1)!)!;
  const enemies = monsters(wave.monsters.first()!);
  const fights = Array.from({ length: 10 }, () =>
    battleOf(BattleType.Risk, teamOf(player), enemies, { maxRound: wave.roundLimit }),
  );
  return fights.filter(({ battleResult }) => battleResult === BattleResult.Win).length;
}

test('the adventure is for heroes who grow', () => {
  const player = enterGame();
  const asNew = [5, 9, 50].map(stage => winsOf(player, stage));
  player.get(Heroes).raise(32, 1);
  expect([...asNew, winsOf(player, 30), winsOf(player, 60)]).toEqual([10, 10, 0, 10, 0]);
});

test('who has come far still has far to go', () => {
  const player = enterGame(veteran);
  expect([winsOf(player, 110), winsOf(player, RiskStageTable.store.length)]).toEqual([10, 0]);
});

test("the attackers' own figure casts what it has equipped", () => {
  const player = enterGame(veteran);
  const { teams, entityResults } = battleOf(BattleType.Friend, teamOf(player), teamOf(playerOf(neighbours[10]!)));
  expect(teams.map(team => 'destiny' in team && team.destiny?.skills)).toEqual([[5501, 5202, 5401, 5102], false]);
  expect(entityResults.find(({ entityId }) => entityId === 1099)).toMatchObject({ hurt: expect.any(Number), life: 1 });
  expect(entityResults.find(({ entityId }) => entityId === 1099)!.hurt).toBeGreaterThan(0);
  const { teams: inAdventure } = battleOf(BattleType.Risk, teamOf(player), monsters([901001]));
  expect(inAdventure[0]).toMatchObject({ destiny: undefined });
});
