import { CurrencyType } from '../core/enums/CurrencyType';
import { RoleCounterStore } from '../core/storage/RoleCounterStore';
import { ProtoCodec } from '../net/message/ProtoCodec';
import { RoleModule } from './RoleModule';
import { RoleInfo } from './RoleMsg';

/** Who plays in the preview: somebody who has come some way and can pay. */
export function samplePlayer(): void {
  const player = { roleId: 100001, name: '云中客', level: 32, power: 1234567, avatar: 'hero/head_1002' };
  RoleModule.Ins.setRoleInfo(ProtoCodec.create(RoleInfo, player));
  RoleCounterStore.Ins.setCounter(CurrencyType.Diamond, 12_680);
  RoleCounterStore.Ins.setCounter(CurrencyType.Gold, 3_456_789);
}
