import { TaskKind } from '../../bag/task/TaskEnum';
import { TaskModule } from '../../bag/task/TaskModule';
import { Task } from '../../bag/task/TaskMsg';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { FishingModule } from '../FishingModule';
import { HandbookEntry } from '../FishingMsg';
import { sampleFishing } from '../sampleFishing';

/** For previews: half of the spirits are caught, one of them just now, and one of two tasks is done. */
export function sampleHandbook(): void {
  const { handbook } = FishingModule.Ins;
  handbook.load();
  sampleFishing();
  handbook.setEntry(ProtoCodec.create(HandbookEntry, { code: 160000013, num: 1, maxSize: 480, attrs: { 1: 4000 } }));
  const tasks = [30, 12].map((key, i) => ProtoCodec.create(Task, { code: 60001 + i, key }));
  TaskModule.Ins.setTasks(tasks, TaskKind.FishLevel);
}
