import type { ResultRecord } from '../net/records/BattleData';

/** Whose skill it was. */
export class ResSkillRef {
  readonly casterId: number;
  readonly skillId: number;
  /** In `SkillExtTable`. */
  readonly effectId: number;

  constructor({ casterId, skillId, effectId }: Pick<ResultRecord, 'casterId' | 'skillId' | 'effectId'>) {
    this.casterId = casterId;
    this.skillId = Number(skillId);
    this.effectId = effectId;
  }

  clone(): ResSkillRef {
    return new ResSkillRef(this);
  }
}
