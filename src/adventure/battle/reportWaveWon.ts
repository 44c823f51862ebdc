import { FunnelStepType } from '../../platform/FunnelStepType';
import { SDKMgr } from '../../platform/SDKMgr';

/** How far new players come. `waves` is how many the stage has. */
export function reportWaveWon(stage: number, wave: number, waves?: number): void {
  const { Chapter4Succ, LaterStageSucc } = FunnelStepType;
  if (stage > 4) SDKMgr.Ins.reportStep(LaterStageSucc, stage);
  else if (stage === 4) {
    if (wave === waves) SDKMgr.Ins.reportStep(Chapter4Succ);
  } else {
    const step = FunnelStepType[`Stage${stage}_${wave}Succ` as keyof typeof FunnelStepType];
    if (step) SDKMgr.Ins.reportStep(step);
  }
}
