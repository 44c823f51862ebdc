import type { RiskStageTable } from '../../../adventure/RiskStageTable';
import type { RowOf } from '../../../core/tables/defineTable';

/** What one wave adds to the player's gain: all together give the stage's first drop, the last one takes the rest. */
export function shareOfWave(stage: RowOf<typeof RiskStageTable> | undefined, wave: number): number {
  const total = stage?.drops?.entites.toArray()[0]?.num ?? 0;
  const waves = stage?.waves.length ?? 0;
  const share = waves ? Math.floor(total / waves) : 0;
  return wave === waves ? total - (waves - 1) * share : share;
}
