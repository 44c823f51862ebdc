import { CurrencyType } from '../../core/enums/CurrencyType';
import { RoleCounterStore } from '../../core/storage/RoleCounterStore';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { BagModule } from '../BagModule';
import { TalismanModule } from './TalismanModule';
import { TalismanInfo } from './TalismanMsg';

/** For previews: many of the first kind, a few others, and the second milestone half reached. */
export function fillSampleTalismans(): void {
  BagModule.Ins.setAll([
    { code: 34200001, num: 15 },
    { code: 34200002, num: 3 },
    { code: 34200004, num: 1 },
  ]);
  RoleCounterStore.Ins.setCounter(CurrencyType.TalismanPoint, 60);
  TalismanModule.Ins.info = ProtoCodec.create(TalismanInfo, { claimed: [1] });
}
