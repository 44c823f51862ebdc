import { GameMgr } from '../../../boot/session/GameMgr';
import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import { RedDotKey } from '../../../data/RedDotKey';
import { ActHandler, type ActHooks } from '../../ActHandler';
import { ActHelpTable } from '../../ActHelpTable';
import { ActModule } from '../../ActModule';
import { ActRegistry } from '../../ActRegistry';
import { collectRows } from './collection';
import { claimDayRows } from './dayClaims';
import { chainsOf, roundOf, type TaskConfig, type TaskData } from './roundTasks';

type Rows = readonly { status: GoodsState }[];

/** The dot tells of what the window offers. */
const dotOf = <Config, Data extends object>(rowsOf: (config: Config, data: Data) => Rows) => ({
  redDotCheck(id: number): boolean {
    const config = ActModule.Ins.getInfo<Config>(id)?.config;
    const data = ActModule.Ins.getData<Data>(id);
    return Boolean(config && data && rowsOf(config, data).some(({ status }) => status === GoodsState.CANGET));
  },
});

const rounds = dotOf((config: TaskConfig, data: TaskData) => roundOf(config, data).rows);
const chains = dotOf<TaskConfig, TaskData>(chainsOf);

/** The player is told of each step. */
const notes: ActHooks<TaskData> = {
  afterUpdate: (id, _data, old) => ActModule.Ins.showTaskProgressTips(id!, old),
};

/** Another activity may have a dot for what is done in this one. */
const linkedNotes: ActHooks<TaskData> = {
  afterUpdate(id, _data, old) {
    ActModule.Ins.showTaskProgressTips(id!, old);
    const entries = ActHelpTable.store.getValues().toArray();
    const linked = entries.find(({ linkAct }) => linkAct === id);
    if (linked) ActModule.Ins.refreshDot(linked.id);
  },
};

/** The tasks are for this month. */
const monthly: ActHooks = { endTime: () => GameMgr.Ins.nextMonth() };

const { MidAutumnFest, DragonBoatFest } = RedDotKey;

interface TaskAct {
  viewName: string;
  hooks: ActHooks;
  festivals?: ActHandler['festivals'];
}

// biome-ignore format: an activity each
const acts: Readonly<Record<number, TaskAct>> = {
  [EATYE.Act10]: { viewName: 'ActTaskView', hooks: { ...rounds, ...notes } },
  [EATYE.Act13]: { viewName: 'ActTaskView', hooks: { ...rounds, ...notes, ...monthly } },
  [EATYE.Act376]: { viewName: 'ActTaskView', hooks: { ...rounds, ...linkedNotes } },
  [EATYE.Act40]: { viewName: 'ActRoundTaskView', hooks: rounds },
  [EATYE.Act20]: { viewName: 'ActTaskPopup', hooks: rounds, festivals: { [EATYE.Act20]: MidAutumnFest, [EATYE.Act2020]: DragonBoatFest } },
  [EATYE.Act42]: { viewName: 'ActRoundTaskPopup', hooks: { ...rounds, ...notes }, festivals: { [EATYE.Act1042]: DragonBoatFest } },
  [EATYE.Act7010]: { viewName: 'ActRoundTaskPopup', hooks: { ...rounds, ...notes }, festivals: { [EATYE.Act7010]: MidAutumnFest } },
  [EATYE.Act24]: { viewName: 'ActPlainTaskView', hooks: { ...chains, ...notes } },
  [EATYE.Act360]: { viewName: 'ActPlainTaskView', hooks: { ...chains, ...notes, ...monthly } },
  [EATYE.Act11]: { viewName: 'ActCollectTaskView', hooks: dotOf(collectRows) },
  [EATYE.Act68]: { viewName: 'ActDayClaimListPopup', hooks: dotOf(claimDayRows), festivals: { [EATYE.Act2068]: DragonBoatFest } },
};

for (const [code, { viewName, hooks, festivals }] of Object.entries(acts)) {
  class TaskHandler extends ActHandler {
    override viewName = viewName;
    override hooks = hooks;
    override festivals = festivals;
  }
  ActRegistry.register(Number(code), TaskHandler);
}
