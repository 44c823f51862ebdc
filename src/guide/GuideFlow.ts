import { RiskModule } from '../adventure/RiskModule';
import { readJson } from '../core/base/readJson';
import type { FormulaEvaluator } from '../core/formula/FormulaEvaluator';
import { isTrue } from '../core/formula/FormulaOps';
import { GuideModule } from './GuideModule';
import { GuideStep } from './GuideStep';
import { GuideStepTable } from './GuideStepTable';
import type { GuideRow } from './GuideTable';

/** A lesson of the tutorial that the player hasn't finished yet. */
export class GuideFlow {
  readonly steps: readonly GuideStep[];
  /** Of the step to show; -1 is none. */
  stepIndex = -1;
  isFinished = false;
  /** Its turn has come: it may begin, or has begun. */
  isValid = false;
  /** Ids of the steps whose targets the player has touched. */
  readonly touchedSteps = new Set<number>();
  /** Stories that are over since the login. One that can't be told must not hold the lesson up. */
  readonly endedStories = new Set<number>();

  constructor(readonly config: GuideRow) {
    const ids = readJson<number[]>(config.steps, `Lesson ${config.id}`) ?? [];
    this.steps = ids.map((id, index) => {
      const row = GuideStepTable.get(id);
      if (!row) throw new Error(`${config.id}新手配置错误`);
      return new GuideStep(config.id, index, row);
    });
  }

  get id(): number {
    return this.config.id;
  }

  currentStep(): GuideStep | undefined {
    return this.steps[this.stepIndex];
  }

  addTouchedStep(id: number): void {
    this.touchedSteps.add(id);
  }

  /** Whether it is this lesson's turn, and whether it is over. */
  check(formulas: FormulaEvaluator): void {
    if (this.isFinished) return;
    const { startCond, endCond, pre, stageRange } = this.config;
    const { stage = 0 } = RiskModule.Ins.stageInfo ?? {};
    if (stage > stageRange.max) {
      this.isFinished = true;
      return;
    }
    if (stage < stageRange.min || !GuideModule.Ins.isGuideDone(pre)) return;
    if (!isTrue(formulas.run(endCond))) {
      this.isValid = isTrue(formulas.run(startCond));
      return;
    }
    // Who knows it already learns nothing, and who is in the middle of the lesson sees its end.
    this.isValid = true;
    const last = this.steps.at(-1);
    const isAtEnd = last && this.touchedSteps.has(last.id) && isTrue(formulas.run(last.endCond));
    this.isFinished = !this.touchedSteps.size || Boolean(isAtEnd);
  }

  /** The first step that isn't done, if it can be shown now. */
  updateStep(formulas: FormulaEvaluator): number {
    const isDone = ({ endCond, storyId }: GuideStep) => this.endedStories.has(storyId) || isTrue(formulas.run(endCond));
    const next = this.steps.find(step => !isDone(step));
    this.isFinished ||= !next;
    this.stepIndex = next && isTrue(formulas.run(next.startCond)) ? next.index : -1;
    return this.stepIndex;
  }
}
