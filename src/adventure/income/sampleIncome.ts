import { TimeMgr } from '../../core/time/TimeMgr';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { RiskModule } from '../RiskModule';
import { HangupInfo } from '../RiskMsg';

/** Half an hour of income, and a friend who helps. */
export function sampleIncome(): undefined {
  const income = [30000002, 30000018, 30000024].map(code => ({ kind: 3, code, num: code % 1000 }));
  const helpFriends = [{ roleId: 100_007, name: '清风明月照大江', avatar: 'hero/head_1003' }];
  const hangupDt = TimeMgr.Ins.serverTime() - 1800;
  RiskModule.Ins.updateInfo(ProtoCodec.create(HangupInfo, { income, hangupDt, maxSeconds: 45_000, helpFriends }));
}
