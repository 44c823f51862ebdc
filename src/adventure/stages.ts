import { RiskStageTable } from './RiskStageTable';
import { WaveKind } from './WaveKind';

/** Stages on which the player learns the game. */
const FIRST_STAGES = 2;

/** `wave` counts from 1. `waves` is how many the stage has, by default in the adventure. */
export function waveKind(stage: number, wave: number, waves = RiskStageTable.get(stage)?.waves.length ?? 0): WaveKind {
  if (waves <= 1) return WaveKind.Boss;
  if (stage <= FIRST_STAGES) return WaveKind.Normal;
  if (wave === waves) return WaveKind.Crystal;
  return wave === waves - 1 ? WaveKind.CrystalTower : WaveKind.Normal;
}

/** The first stage with a reward after that one; 0 when there is none. */
export function nextRewardStage(claimed: number): number {
  for (let stage = claimed + 1; ; stage++) {
    const row = RiskStageTable.get(stage);
    if (!row) return 0;
    if (row.rewards) return stage;
  }
}
