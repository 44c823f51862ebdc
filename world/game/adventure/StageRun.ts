import type { DataTable } from '../../../src/core/tables/defineTable';
import { now } from '../../clock';
import { filled } from '../../tables/filled';

interface Boost {
  code: number;
  startDt: number;
  endDt: number;
}

interface StageRow {
  readonly waves: ArrayLike<unknown>;
}

/** A player's way through stages of several waves each, as the client is told. */
export abstract class StageRun {
  stage = 1;
  wave = 1;
  /** The last stage that was passed. */
  record = 0;
  /** The rewards of these stages were taken, the latest first. */
  claimed: number[] = [];
  activeTurret?: Boost;
  /** The uuid of the one that the client fights. */
  battle = '';

  protected abstract readonly stages: DataTable<StageRow>;

  /** Behind the last stage the player stays on it. */
  advance(): void {
    const stages = filled(this.stages);
    if (this.wave < stages.get(this.stage)!.waves.length) {
      this.wave++;
      return;
    }
    this.record = this.stage;
    if (stages.get(this.stage + 1)) this.stage++;
    this.wave = 1;
  }

  /** Another of the same kind lasts longer, and one of another kind takes its place. */
  boost(code: number, seconds: number): Boost {
    const { activeTurret: running } = this;
    const goesOn = running?.code === code && running.endDt > now();
    const startDt = goesOn ? running.startDt : now();
    return (this.activeTurret = { code, startDt, endDt: (goesOn ? running.endDt : startDt) + seconds });
  }
}
