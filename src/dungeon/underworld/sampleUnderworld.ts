import { ProtoCodec } from '../../net/message/ProtoCodec';
import { UnderworldTowerModule } from './UnderworldTowerModule';
import { UnderworldInfo } from './UnderworldTowerMsg';

/** For previews: one goal is claimed, one can be. */
export function sampleUnderworld(): undefined {
  const info = { floor: 11, goalGot: [5], daily: { floor: 9, got: false } };
  UnderworldTowerModule.Ins.setInfo(ProtoCodec.create(UnderworldInfo, info));
  return undefined;
}
