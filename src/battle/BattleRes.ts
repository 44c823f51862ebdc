import type { ResultRecord } from '../net/records/BattleData';
import type { ClipResult } from '../ui/clips/ClipResult';
import { BattleResType } from './BattleResType';
import type { CmdVo } from './CmdVo';
import { EffectRes } from './EffectRes';

/** One thing that happened in a battle, whoever computed it: what the stage shows. */
export class BattleRes implements ClipResult {
  resType = BattleResType.Unknown;
  // Whose skill it was, and which of its effects; all 0 when it was none.
  readonly casterId: number = 0;
  readonly skillId: number = 0;
  readonly effectId: number = 0;
  /** Where the player tapped. */
  cmdVo?: CmdVo;
  /** Only shown: it changes nobody. */
  isSham = false;
  /** The battle is computed here, and waits until this has been shown. Only then does it happen. */
  pending = false;
  private _effect?: EffectRes;

  constructor(
    /** As it came. */
    readonly record?: ResultRecord,
    /** Later results of a battle have larger ones. */
    readonly idxID = 0,
    /** The battle that it belongs to. */
    public recordUuid = '',
  ) {
    if (!record) return;
    if (record.skillId > 0) {
      this.resType = BattleResType.Skill;
      this.casterId = record.casterId;
      this.skillId = Number(record.skillId);
      this.effectId = record.effectId;
    } else if (record.buffValues?.length) this.resType = BattleResType.Buff;
  }

  /** What it did. Of battles that are computed at once nobody asks. */
  get effect(): EffectRes | undefined {
    return (this._effect ??= this.record && new EffectRes(this.record));
  }

  /** The unit that it happened to. */
  get entityId(): number {
    return this.record?.entityId ?? 0;
  }

  /** A battle doesn't wait for the copy. */
  clone(): BattleRes {
    const copy = new BattleRes(this.record, this.idxID, this.recordUuid);
    copy.resType = this.resType;
    copy._effect = this._effect?.clone();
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
