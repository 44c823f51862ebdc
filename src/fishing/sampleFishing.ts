import { BagModule } from '../bag/BagModule';
import { TaskKind } from '../bag/task/TaskEnum';
import { TaskModule } from '../bag/task/TaskModule';
import { Task } from '../bag/task/TaskMsg';
import { TaskGoalTable } from '../bag/task/taskTables';
import { CurrencyType } from '../core/enums/CurrencyType';
import { RoleCounterStore } from '../core/storage/RoleCounterStore';
import { TimeMgr } from '../core/time/TimeMgr';
import { ProtoCodec } from '../net/message/ProtoCodec';
import { Fish } from '../net/records/Fish';
import { FishingModule } from './FishingModule';
import { FishingInfo, HandbookEntry, TackleInfo } from './FishingMsg';
import { FishingSetTable, SpiritTable, TackleTable } from './fishingTables';

const BAIT = 30000028;

/** A spirit of each sort, older and stronger from one to the next. */
export function sampleSpirits(): Fish[] {
  const rows = SpiritTable.store.getValues().toArray();
  return rows.map(({ code, kind, quality }, i) =>
    ProtoCodec.create(Fish, {
      uuid: `spirit${code}`,
      code,
      attrs: { [1 + (kind % 4)]: 4000 * quality, 1: 1500 + 700 * i },
      age: 150 * 7 ** quality,
      marked: i % 3 === 0,
      isNewRecord: i % 3 === 1,
    }),
  );
}

/** For previews: somebody who has fished for some time, with a lot in the bag and half of the handbook. */
export function sampleFishing(): void {
  const fishing = FishingModule.Ins;
  const spirits = sampleSpirits();
  BagModule.Ins.setAll([
    { code: BAIT, num: 12 },
    { code: 30000020, num: 340 },
  ]);
  RoleCounterStore.Ins.setCounter(CurrencyType.FishingCoin, 1280);
  const orders = TaskGoalTable.store.getValues().filter(({ kind }) => kind === TaskKind.FishBounty);
  TaskModule.Ins.setTasks(
    orders
      .toArray()
      .slice(0, 3)
      .map(({ code }, index) => ProtoCodec.create(Task, { code, key: index % 2, index, claimed: index === 2 })),
    TaskKind.FishBounty,
  );
  const [set] = FishingSetTable.store.getValues();
  const info = {
    sceneId: 1,
    power: 42,
    lastPowerTime: TimeMgr.Ins.serverTime() - 20,
    bait: BAIT,
    level: 2,
    masterLevel: 5,
    masterExp: 64,
    castCount: 120,
    activatedSets: set ? [set.code] : [],
  };
  fishing.applyInfo(ProtoCodec.create(FishingInfo, info));
  const tackles = TackleTable.store.getValues().toArray();
  fishing.tackle.set(tackles.map(({ code }, i) => ProtoCodec.create(TackleInfo, { code, level: 1 + i })));
  fishing.setSpirits(spirits);
  const caught = spirits.slice(0, 9).map(({ code, age, attrs }) => ({ code, num: 2, maxSize: age, attrs }));
  fishing.handbook.setEntries(caught.map(entry => ProtoCodec.create(HandbookEntry, entry)));
}
