import { RiskModule } from '../../adventure/RiskModule';
import { StageInfo } from '../../adventure/RiskMsg';
import type { Sent } from '../../net/message/message';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { SummonerInfo } from '../../net/records/Summoner';
import { SummonerModule } from './SummonerModule';

/** The player's own figure for the preview, in the middle of its growth. */
export function sampleSummoner(info: Sent<typeof SummonerInfo> = {}): undefined {
  if (!RiskModule.Ins.stageInfo) RiskModule.Ins.setStageInfo(ProtoCodec.create(StageInfo, { stage: 12 }));
  const usual = { level: 33, grade: 2, attack: 125, skillStep: 9, slotSkills: { 1: 8, 2: 3, 3: 6 } };
  SummonerModule.Ins.setInfo(ProtoCodec.create(SummonerInfo, { ...usual, ...info }));
}
