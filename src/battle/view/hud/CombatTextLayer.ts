import { RegisterClass } from '../../../core/base/RegisterClass';
import { NodePoolType } from '../../../core/pool/NodePoolType';
import { NumFormat } from '../../../core/text/NumFormat';
import { HitOutcome } from '../../../data/BattleEnum';
import { BuffKind } from '../../../data/BuffKind';
import type { FloatText } from '../scene/BattleSceneComponent';
import { type TextLook, TextPicture } from './RisingText';
import { RisingTextLayer } from './RisingTextLayer';

const plain: TextLook = { color: '#fbf2af' };
const cure: TextLook = { picture: TextPicture.Cure, color: '#91e14d' };

/** Of several outcomes the first one in this order is shown. */
const outcomes: readonly (readonly [HitOutcome, TextLook])[] = [
  [HitOutcome.Miss, { word: '闪避', wordColor: '#30e66c' }],
  [HitOutcome.HitOutcome_3, plain],
  [HitOutcome.Parry, { word: '格挡', wordColor: '#f9e352', picture: TextPicture.Strike, color: '#fbf2af' }],
  [HitOutcome.Lose, { word: '免疫', wordColor: '#e46ce8' }],
  [HitOutcome.Crit, { picture: TextPicture.Strike, color: '#ff6846', size: 1.35 }],
];

/** Damage that comes from buffs. */
const buffs: Partial<Record<BuffKind, TextLook>> = {
  [BuffKind.Poison]: { picture: TextPicture.Poison, color: '#ac4ee2' },
  [BuffKind.Firing]: { picture: TextPicture.Fire, color: '#f44b29' },
  [BuffKind.Bleed]: { picture: TextPicture.Bleed, color: '#d52f22' },
};

/** What each hit did, as a number over the unit. */
@RegisterClass('CombatTextLayer')
export class CombatTextLayer extends RisingTextLayer {
  protected override readonly poolType = NodePoolType.BattleFloatText;
  protected override readonly height = 130;

  override onFloatText(text: FloatText): void {
    if (!this.silent) this.add(NumFormat.formatNum(Math.abs(text.value)), lookOf(text), text.pos);
  }
}

function lookOf({ value, kind, status }: FloatText): TextLook {
  if (value > 0) return cure;
  if (kind > 0) return buffs[kind as BuffKind] ?? plain;
  return outcomes.find(([outcome]) => status & (1 << outcome))?.[1] ?? plain;
}
