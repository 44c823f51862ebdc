import { sampleRanking } from '../../arena/rank/sampleRanking';
import { TimeMgr } from '../../core/time/TimeMgr';
import { RankType } from '../../data/RankType';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { StageInfo } from '../RiskMsg';
import { AdvModule } from './AdvModule';
import { ActiveBuff, AdInfo, EnrolInfo, InspireInfo } from './AdvMsg';

/** Somebody in the middle of the contest. */
export function sampleContest(): void {
  const now = TimeMgr.Ins.serverTime();
  const adv = AdvModule.Ins;
  adv.setStageInfo(ProtoCodec.create(StageInfo, { stage: 12, wave: 3, record: 11, claimed: [1, 3] }));
  adv.setEnrolInfo(ProtoCodec.create(EnrolInfo, { enrolled: true }));
  adv.setInspireInfo(ProtoCodec.create(InspireInfo, { level: 3 }));
  adv.setAdInfo(ProtoCodec.create(AdInfo, { watchedToday: 1 }));
  const buffs = [1, 2, 101].map((id, i) => ProtoCodec.create(ActiveBuff, { id, endDt: now + 400 + 1000 * i }));
  adv.setBuffList(buffs);
  sampleRanking(RankType.AdvRaceRank, 58, 11);
}
