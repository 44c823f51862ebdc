import { BagModule } from '../../bag/BagModule';
import { TimeMgr } from '../../core/time/TimeMgr';
import { BattleType } from '../../data/BattleType';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { RiskModule } from '../RiskModule';
import { StageInfo } from '../RiskMsg';

/** Some items of one boost, which runs. */
export function sampleBoosts() {
  const startDt = TimeMgr.Ins.serverTime() - 60;
  const activeTurret = { code: 1, startDt, endDt: startDt + 1800 };
  RiskModule.Ins.setStageInfo(ProtoCodec.create(StageInfo, { stage: 3, wave: 1, activeTurret }));
  BagModule.Ins.setItems([{ code: 30000010, num: 3 }]);
  return { battleType: BattleType.Risk };
}
