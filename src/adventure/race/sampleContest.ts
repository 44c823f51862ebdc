import { RankModule } from '../../arena/rank/RankModule';
import type { RankListR } from '../../arena/rank/RankMsg';
import { TimeMgr } from '../../core/time/TimeMgr';
import { RankType } from '../../data/RankType';
import { drivers } from '../../engine/drivers';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { RankEntry } from '../../net/records/RankEntry';
import { StageInfo } from '../RiskMsg';
import { AdvModule } from './AdvModule';
import { ActiveBuff, AdInfo, EnrolInfo, InspireInfo } from './AdvMsg';

const names = ['云中客', '逍遥散人', '一个名字特别特别长的玩家'];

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
  const ranks = Array.from({ length: 30 }, (_, i) =>
    ProtoCodec.create(RankEntry, {
      rank: i + 1,
      key: 58 - i,
      playerBaseInfo: { roleId: 100_900 + i, name: names[i % 3], level: 90 - i, avatar: `hero/head_${1001 + i}` },
      additionInfo: JSON.stringify({ power: 9_876_543 - 100_000 * i }),
    }),
  );
  const answer = { err: 0, ranks, selfEntry: ProtoCodec.create(RankEntry, { ...ranks[0], rank: 0, key: 11 }) };
  RankModule.Ins.onRankReply(answer as unknown as RankListR, [
    { rankType: RankType.AdvRaceRank },
    Math.floor(drivers.clock.now() / 1000),
  ]);
}
