import { expect, test, vi } from 'vitest';
import { Formations, FuncTeams, formations, funcTeams } from '../../../../world/game/battle/formations';
import { dismissOthers } from '../../../../world/game/hero/dismissal';
import { answerNext } from '../../../../world/game/server/testing';
import { FeatureId } from '../../../data/FeatureId';
import { HeroModule } from '../../../hero/HeroModule';
import { HeroPosChange } from '../../../hero/HeroPosChange';
import { HeroProxy } from '../../../hero/HeroProxy';
import { enterGame } from '../../../testing';
import { FormationModule } from './FormationModule';
import { FormationModuleEventType } from './FormationModuleEventType';
import { FormationProxy } from './FormationProxy';
import { HeroPosModule } from './HeroPosModule';
import { HeroPosModuleEventType } from './HeroPosModuleEventType';

const func = FeatureId.HighPVP;
let uuids: string[];
let log: string[];
const names = (heroes: readonly { code: number }[]) => heroes.map(({ code }) => HeroModule.Ins.heroName(code)).join();

const begin = () => {
  const player = enterGame();
  uuids = [401, 304, 206, 301, 109].map(kind => HeroModule.Ins.heroOfKind(kind)!.uuid);
  log = [];
  return player;
};

const teams = () => FormationModule.Ins;
const proxy = () => FormationProxy.Ins;
const standing = () => [1, 2, 3].map(teamId => names(teams().teamHeroes(func, teamId))).join(' | ');
const put = (teamId: number, hero: number, pos: number) =>
  proxy().putHero({ funcId: func, teamId, heroUuid: uuids[hero]!, pos });

test('each function has teams of its own, and the server says who stands in them', () => {
  begin();
  expect([teams().teamOfFunc(func), names(teams().placedHeroes(func))]).toEqual([0, '凌霄,寒江,白芷,紫霄']);
  put(1, 0, 2);
  put(1, 1, 1);
  put(2, 2, 5);
  put(2, 0, 1); // stands in the first team
  put(1, 4, 2); // the place is taken
  expect(standing()).toBe('寒江,凌霄 | 白芷 | ');
  expect([teams().teamOfHero(func, uuids[2]!), teams().teamOfHero(func, uuids[3]!)]).toEqual([2, -1]);
  expect(teams().teamPower(func, 2)).toBe(HeroModule.Ins.getHero(uuids[2]!)!.fightCap);

  proxy().moveHero({ funcId: func, teamId: 2, fromPos: 5, toPos: 1, toTeamId: 1 });
  expect(standing()).toBe('白芷,凌霄 | 寒江 | ');
  proxy().copyTeam({ funcId: func, fromTeamId: 3, toTeamId: 2 });
  expect(standing()).toBe('白芷,凌霄 |  | 寒江');
  proxy().setHero({ funcId: func, teamId: 1, pos: 1, newUuid: uuids[3]!, kind: HeroPosChange.Change });
  proxy().setHero({ funcId: func, teamId: 1, pos: 2, newUuid: '', kind: HeroPosChange.Remove });
  expect([standing(), HeroModule.Ins.getHero(uuids[0]!)!.level]).toEqual(['紫霄 |  | 寒江', 1]);

  proxy().useTeam({ funcId: func, teamId: 3 });
  expect([teams().teamOfFunc(func), names(teams().placedHeroes(func))]).toEqual([3, '寒江']);
  proxy().useTeam({ funcId: func, teamId: 2 }); // nobody would fight
  proxy().requestFunc(func);
  expect([teams().teamOfFunc(func), standing()]).toEqual([3, '紫霄 |  | 寒江']);
});

test('who fights for a function stands in the team that is asked for, else in the main team', () => {
  const player = begin();
  const fighting = (teamId: number) =>
    player
      .get(Formations)
      .heroesOf(func, teamId)
      .map(({ uuid, pos }) => `${pos} ${names([HeroModule.Ins.getHero(uuid)!])}`)
      .join();
  put(2, 4, 3);
  expect([fighting(1), fighting(2)]).toEqual(['1 凌霄,2 寒江,3 白芷,4 紫霄', '3 青蝉']);
});

test('teams are as strong as their heroes have become, and a void hero leaves where its new partner stands', () => {
  begin();
  const voidHero = HeroModule.Ins.heroOfKind(801)!.uuid;
  put(2, 4, 1);
  proxy().putHero({ funcId: func, teamId: 2, heroUuid: voidHero, pos: 2 });
  HeroPosModule.Ins.savePositions(func, { 1: uuids[4]!, 2: voidHero });
  HeroProxy.Ins.levelUp({ uuid: uuids[4]!, num: 1 });
  const strengths = (...heroes: string[]) =>
    heroes.reduce((sum, uuid) => sum + HeroModule.Ins.getHero(uuid)!.fightCap, 0);
  const known = () => [teams().teamPower(func, 2), HeroPosModule.Ins.getPositions(func)!.fightCap];
  expect(known()).toEqual([1, 2].map(() => strengths(uuids[4]!, voidHero)));

  HeroProxy.Ins.voidBind({ voidHeroUuid: voidHero, boundHeroUuid: uuids[4]! });
  expect([standing(), known()]).toEqual([' | 青蝉 | ', [1, 2].map(() => strengths(uuids[4]!))]);
});

test('heroes whom the testers dismiss leave their teams, which can be changed as before', () => {
  const player = begin();
  put(1, 0, 1);
  put(1, 4, 2);
  HeroPosModule.Ins.savePositions(func, { 1: uuids[4]! });
  dismissOthers(player);
  proxy().requestAll();
  put(1, 1, 2);
  expect([standing(), player.get(FuncTeams).heroesOf(func).length]).toEqual(['凌霄,寒江 |  | ', 4]);
});

test('however much an answer changes, each event comes once, and that of the team in use first', () => {
  begin();
  put(1, 0, 1);
  put(2, 1, 1);
  for (const type of [FormationModuleEventType.TeamsChanged, FormationModuleEventType.FuncTeamChanged]) {
    teams().on(type, () => log.push(FormationModuleEventType[type]), log);
  }
  proxy().requestAll();
  expect(log).toEqual(['FuncTeamChanged', 'TeamsChanged']);
});

test('after a lost answer the teams are asked for again: those that never came, and those that have changed', () => {
  answerNext(formations, 'allInfos', { err: 2 });
  answerNext(funcTeams, 'funcTeams', { err: 2 });
  const player = begin();
  const store = HeroPosModule.Ins;
  store.on(HeroPosModuleEventType.PosReady, () => log.push('ready'), log);
  const reload = () => {
    for (const module of [teams(), store]) module.onReset(false);
    return [standing(), store.getPositions(func)?.heroes?.length, log.length];
  };
  expect(store.getPositions(func)).toBeUndefined();
  expect(reload()).toEqual([' |  | ', 4, 1]);

  player.get(Formations).arrange(func, ([first]) => void (first![0] = uuids[4]!));
  player.get(FuncTeams).save(func, uuids.slice(0, 2));
  expect(reload()).toEqual(['青蝉 |  | ', 2, 1]);
});

test('the main team stands in for one that the player has not chosen yet, but not everywhere', () => {
  begin();
  const store = HeroPosModule.Ins;
  const placed = (funcId: number) => store.getPositions(funcId)?.heroes?.map(({ pos, uuid }) => [pos, uuid]) ?? [];
  const main = uuids.slice(0, 4).map((uuid, i) => [i + 1, uuid]);
  expect([placed(func), placed(FeatureId.CanTeam1), store.getPositions(func)!.funcId]).toEqual([main, [], 0]);

  store.on(HeroPosModuleEventType.FuncTeamChanged, (_: unknown, args: unknown[]) => log.push(args.join()), log);
  const done = vi.fn();
  store.savePositions(func, { 2: uuids[4]!, 5: uuids[0]! }, 'friend');
  store.changeHero(func, 2, HeroPosChange.Change, uuids[0]!, done);
  expect([placed(func), done.mock.calls.length, log[0]]).toEqual([
    [
      [2, uuids[0]],
      [5, uuids[4]],
    ],
    1,
    `${func},friend`,
  ]);
});
