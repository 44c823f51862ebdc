import { ProtoCodec } from '../../net/message/ProtoCodec';
import { caves, isOpenToday } from './caveDays';
import { DemonCaveModule } from './DemonCaveModule';
import { CaveInfo } from './DemonCaveMsg';

/** For previews: the first stage is passed in each cave that is open. */
export function sampleCave(): undefined {
  const stageL = caves()
    .filter(isOpenToday)
    .flatMap(cave => cave.stageL.toArray().slice(0, 1));
  DemonCaveModule.Ins.setInfo(ProtoCodec.create(CaveInfo, { cTimes: 2, stageL }));
  return undefined;
}
