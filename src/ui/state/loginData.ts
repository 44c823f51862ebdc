import type { InitDataR } from '../../boot/session/SystemMsg';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { RoleCounterStore } from '../../core/storage/RoleCounterStore';
import { FeatureId } from '../../data/FeatureId';
import { port } from '../../engine/port';
import { Totals } from '../../net/entity/Totals';
import { DataReadyStep, RedDotMgr } from '../common/reddot/RedDotMgr';

type Part<K extends keyof InitDataR> = NonNullable<InitDataR[K]>;

/** Who takes which part of the player's data at the login and after a reconnection. Each feature fills its own. */
export const loginDataPort = port({
  role: (_info: Part<'roleData'>['info'], _vip: Part<'roleData'>['vip']): void => {},
  guide: (_record: Part<'guideData'>): void => {},

  /** Without items when the server sent no bag; it is loaded all the same. */
  bag: (_items: Part<'bagData'>['items']): void => {},
  adventure: (_info: InitDataR['adventureData'], _offline: InitDataR['adventureData2']): void => {},
  heroes: (_list: InitDataR['heroData'], _handbook: InitDataR['heroData2']): void => {},
  equips: (_equips: Part<'equipData'>['equipList']): void => {},
  summons: (_pools: Part<'summonData'>['infos']): void => {},
  summoner: (_info: Part<'summonerData'>['info']): void => {},
  tasks: (_tasks: Part<'taskData2'>): void => {},
});

/** Who plays, and how far they are: what the managers want to know when they log in. */
export function applyRoleData({ roleData, guideData }: InitDataR): void {
  Totals.Ins.renew();
  loginDataPort.role(roleData?.info, roleData?.vip);
  RoleCounterStore.Ins.fillCounters(roleData?.counters);
  if (guideData) loginDataPort.guide(guideData);
}

/** What the player has, once the managers have logged in. */
export function applySnapshot(data: InitDataR): void {
  loginDataPort.bag(data.bagData?.items);
  RedDotMgr.Ins.signalDataReady(DataReadyStep.BagData);
  loginDataPort.adventure(data.adventureData, data.adventureData2);
  loginDataPort.heroes(data.heroData, data.heroData2);
  loginDataPort.equips(data.equipData?.equipList);
  loginDataPort.summons(data.summonData?.infos);
  loginDataPort.summoner(data.summonerData?.info);
  const tasks = data.taskData2;
  // A closed function has no tasks yet, and the server says so.
  if (tasks && !(tasks.err && !FunctionOpenMgr.Ins.checkOpen(FeatureId.Task, false).allow)) loginDataPort.tasks(tasks);
}
