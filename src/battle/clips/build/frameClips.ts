import { RegisterClass } from '../../../core/base/RegisterClass';
import { PlaceholderSkill } from '../../../data/GameConst';
import type { ActionNode } from '../../../ui/clips/ActionNode';
import { ClipRegistry } from '../../../ui/clips/ClipRegistry';
import type { ClipResult } from '../../../ui/clips/ClipResult';
import type { ClipDataNode } from '../../../ui/clips/data/ClipDataNode';
import { ForwardValueClipData } from '../../../ui/clips/ForwardValueClip';
import { ResetValueClipData } from '../../../ui/clips/ResetValueClip';
import { SequenceClip, SequenceClipData } from '../../../ui/clips/SequenceClip';
import { BattleRes } from '../../BattleRes';
import { BattleSkillSettings } from '../../BattleSkillSettings';
import { ClipDataStub } from '../MoveBackClip';

/** `clip(HitClipData, { HasHit: true }, result)` */
export function clip<Data extends ClipDataNode>(
  data: new () => Data,
  fields: Partial<Data> = {},
  target?: ClipResult,
): ActionNode {
  return ClipRegistry.instance.create(Object.assign(new data(), fields), target);
}

/** One after the other. Unlike in a timeline, what fails doesn't keep the others from playing. */
@RegisterClass('FrameClip')
export class FrameClip extends SequenceClip {
  protected override readonly endsWithFailure = false;

  constructor(...children: readonly ActionNode[]) {
    super();
    this.init(new SequenceClipData());
    for (const child of children) this.addChild(child);
  }
}

/** The unit's turn begins. */
export const beginTurn = (unitId: number): ActionNode => clip(ForwardValueClipData, { value: unitId });

/** The unit goes back to its place, and its turn is over. */
export const endTurn = (unitId: number): readonly ActionNode[] => [
  clip(ClipDataStub, { Speed: BattleSkillSettings.returnSpeed }, nothingBy(unitId)),
  clip(ResetValueClipData, { value: unitId }),
];

/** The clips that frame a skill want to know whose it is. */
const nothingBy = (unitId: number): ClipResult =>
  new BattleRes({
    entityId: unitId,
    casterId: unitId,
    skillId: PlaceholderSkill,
    effectId: 0,
    status: 0,
    value: 0,
    life: 0,
    anger: 0,
    shield: 0,
    buffAdd: undefined,
    buffDel: undefined,
    buffValues: undefined,
  });
