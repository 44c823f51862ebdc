import type { BattleResult } from '../../../data/BattleEnum';
import type { BattleAgency } from '../../BattleAgency';
import type { BattleRes } from '../../BattleRes';
import { BattleClipFactory } from '../../clips/build/BattleClipFactory';
import { clip } from '../../clips/build/frameClips';
import type { SkillTriggerCtx } from '../../clips/build/SkillTriggerCtx';
import { SkillStepClipData } from '../../clips/SkillStepClip';
import type { BattleStage } from '../stage/BattleStage';
import type { ActionPlayerComponent } from './ActionPlayerComponent';

/** What a timeline says of a blow that is split. */
interface EffectExtra {
  HitCount?: number;
}

/** Shows what a battle computes that goes on here. */
export class LocalBattle implements BattleAgency {
  private round = 0;

  constructor(
    private readonly player: ActionPlayerComponent,
    private readonly stage: BattleStage,
    private readonly context: SkillTriggerCtx,
    private readonly onEnd: (result: BattleResult) => void,
  ) {}

  onRoundStart(round: number): void {
    this.round = round;
    this.player.add(clip(SkillStepClipData, { Duration: 1, step: round }));
  }

  onRoundEnd(): void {}

  onBattleEnd(result: BattleResult): void {
    this.onEnd(result);
  }

  onResult(result: BattleRes): void {
    const made = BattleClipFactory.buildResult(result, this.round, this.context);
    if (made) this.player.addParallel(made);
  }

  /** It comes of a hit that is being shown, so it needs no clips of its own. */
  onTriggeredResult(result: BattleRes, extra?: EffectExtra): void {
    const hits = extra?.HitCount ?? 1;
    if (hits > 1) this.player.addParallel(BattleClipFactory.hitClip(result, hits));
    else this.stage.applyResult(result);
  }

  onCmdResult(result: BattleRes): void {
    const made = BattleClipFactory.buildResult(result, this.round, this.context);
    if (made) this.player.addBackground(made);
  }
}
