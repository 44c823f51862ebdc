import { expect, test } from 'vitest';
import { period } from '../../../world/game/activity/activity';
import { Deed, did, onDeed } from '../../../world/game/deeds';
import { newcomer } from '../../../world/states/newcomer';
import { ModuleRegistry } from '../../core/base/ModuleRegistry';
import { DAY } from '../../core/time/calendar';
import { EATYE } from '../../data/EATYE';
import { clock } from '../../engine/headless/drivers';
import { EquipModule } from '../../equip/EquipModule';
import { EquipProxy } from '../../equip/EquipProxy';
import { HeroModule } from '../../hero/HeroModule';
import { HeroProxy } from '../../hero/HeroProxy';
import { enterGame, logIn } from '../../testing';
import { ActModule } from '../ActModule';
import { HonorClaimKind } from '../purchase/stagePass/honorPass';
import { BoardClaimKind } from './boxes/taskBoard';
import type { TaskData } from './rounds/roundTasks';

const { IncomeCollected, WaveWon, ItemUsed, GearRaised, HeroRaised, HeroSummoned } = Deed;

test.each<[id: number, action: object]>([
  [EATYE.Act8, { ids: [1] }],
  [EATYE.Act10, { code: 1 }],
  [EATYE.Act11, { id: 1 }],
  [EATYE.Act68, { code: 1 }],
  [EATYE.Act303, { operT: HonorClaimKind.All }],
  [EATYE.Act306, { code: 1 }],
  [EATYE.Act346, { kind: BoardClaimKind.Task, code: 1 }],
  [EATYE.Act350, { code: 1 }],
  [EATYE.Act373, { id: 2, code: 1150 }],
  [EATYE.Act407, { opType: 1, code: 1113 }],
])('what was claimed in activity %i can be earned anew when it comes again', (code, action) => {
  const player = enterGame(newcomer);
  const data = () => JSON.stringify(ActModule.Ins.getData(code));
  const isPaid = () => {
    const before = data();
    ActModule.Ins.doAction({ code, jsonArgs: JSON.stringify(action) });
    clock.advance(1);
    return data() !== before;
  };
  const work = () => {
    for (const deed of [IncomeCollected, WaveWon, ItemUsed, GearRaised, HeroRaised, HeroSummoned])
      for (const _ of '123') did(player, deed, 10);
    clock.advance(1);
  };
  work();
  const first = [isPaid(), isPaid()];
  clock.set(1000 * period().endDt);
  ModuleRegistry.Ins.signOutAll();
  logIn();
  work();
  expect([...first, isPaid()]).toEqual([true, false, true]);
});

test('tasks of the month last as long as their countdown says', () => {
  did(enterGame(newcomer), HeroSummoned, 5);
  const { Act13 } = EATYE;
  const end = ActModule.Ins.getEndTime(Act13);
  const summoned = (time: number) => {
    clock.set(1000 * time);
    ModuleRegistry.Ins.signOutAll();
    logIn();
    return ActModule.Ins.getData<TaskData>(Act13)?.tasks?.find(({ code }) => code === 1200)?.key;
  };
  expect([summoned(end - DAY), summoned(end)]).toEqual([5, 0]);
});

test('who raises a hero or its gear by several levels at once has done so as often for their tasks', () => {
  enterGame();
  const counts: number[] = [];
  onDeed((_, deed, num) => {
    if (deed === HeroRaised || deed === GearRaised) counts.push(num);
  });
  const { uuid } = HeroModule.Ins.heroOfKind(301)!;
  const [sword] = EquipModule.Ins.equipsOfHero(uuid);
  HeroProxy.Ins.levelUp({ uuid, num: 2 });
  EquipProxy.Ins.levelUp({ uuid: sword!.uuid, num: 5 });
  const levels = () => EquipModule.Ins.equipsOfHero(uuid).reduce((sum, { level }) => sum + level, 0);
  const before = levels();
  EquipProxy.Ins.levelUpAll({ heroUuid: uuid });
  expect(counts).toEqual([2, 5, levels() - before]);
});
