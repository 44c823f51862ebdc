import type { ResultRecord } from '../net/records/BattleData';
import type { ClipResult } from '../ui/clips/ClipResult';
import { BattleResType } from './BattleResType';
import type { CmdVo } from './CmdVo';
import { EffectRes } from './EffectRes';
import { ResSkillRef } from './ResSkillRef';

/** One thing that happened in a battle, whoever computed it: what the stage shows. */
export class BattleRes implements ClipResult {
  resType = BattleResType.Unknown;
  effect?: EffectRes;
  skillRef?: ResSkillRef;
  /** Where the player tapped. */
  cmdVo?: CmdVo;
  /** Only shown: it changes nobody. */
  isSham = false;
  /** The battle is computed here, and waits until this has been shown. Only then does it happen. */
  pending = false;

  constructor(
    record?: ResultRecord,
    /** Later results of a battle have larger ones. */
    readonly idxID = 0,
    /** The battle that it belongs to. */
    public recordUuid = '',
  ) {
    if (!record) return;
    this.effect = new EffectRes(record);
    if (record.skillId > 0) {
      this.resType = BattleResType.Skill;
      this.skillRef = new ResSkillRef(record);
    } else if (record.buffValues?.length) this.resType = BattleResType.Buff;
  }

  get casterId(): number {
    return this.skillRef?.casterId ?? 0;
  }

  get skillId(): number {
    return this.skillRef?.skillId ?? 0;
  }

  get effectId(): number {
    return this.skillRef?.effectId ?? 0;
  }

  /** The unit that it happened to. */
  get entityId(): number {
    return this.effect?.entityId ?? 0;
  }

  /** A battle doesn't wait for the copy. */
  clone(): BattleRes {
    const copy = new BattleRes(undefined, this.idxID, this.recordUuid);
    copy.resType = this.resType;
    copy.effect = this.effect?.clone();
    copy.skillRef = this.skillRef?.clone();
    copy.cmdVo = this.cmdVo?.clone();
    copy.isSham = this.isSham;
    return copy;
  }

  toString(): string {
    const isCast = this.resType === BattleResType.Skill || this.resType === BattleResType.SkillAI;
    const cast = `【${this.casterId}】对【${this.entityId}】使用技能【${this.skillId}】的效果【${this.effectId}】`;
    return `${isCast ? cast : `【${this.entityId}】`}造成了${this.effect}`;
  }
}
