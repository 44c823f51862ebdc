import { JsonUtil } from '../core/base/JsonUtil';
import type { PointValue } from '../core/tables/PointValue';
import type { GuideStepRow } from './GuideStepTable';

type Tip = readonly [isShown?: unknown, text?: string, offset?: readonly [x: number, y: number]];

/** A step of a lesson. */
export class GuideStep {
  readonly id: number;
  readonly startCond: string;
  readonly endCond: string;
  readonly targetFormula: string;
  readonly actionFormula: string;
  readonly lockBits: number;
  readonly handType: number;
  readonly storyId: number;
  readonly offset: PointValue;
  readonly tip: Tip;

  constructor(
    readonly flowId: number,
    /** Its place in the lesson. */
    readonly index: number,
    row: GuideStepRow,
  ) {
    this.id = row.id;
    this.startCond = row.startCond;
    this.endCond = row.endCond;
    this.targetFormula = row.targetFormula;
    this.actionFormula = row.actionFormula;
    this.lockBits = row.lockBits;
    this.handType = row.handType;
    this.storyId = row.storyId;
    this.offset = row.offset;
    this.tip = JsonUtil.parse<Tip>(row.tip) ?? [];
  }
}
