import { RegisterClass } from '../../core/base/RegisterClass';
import { ActionStateType } from '../../core/enums/ActionStateType';
import { EffectKind } from '../../data/EffectKind';
import { SkillExtTable } from '../../data/tables/SkillExtTable';
import type { ActionNode } from '../../ui/clips/ActionNode';
import { ClipRegistry } from '../../ui/clips/ClipRegistry';
import type { ClipResult } from '../../ui/clips/ClipResult';
import type { CompositeClip } from '../../ui/clips/CompositeClip';
import { DecoratorClip } from '../../ui/clips/DecoratorClip';
import { DecoratorClipData } from '../../ui/clips/data/DecoratorClipData';
import { ParallelClipData } from '../../ui/clips/ParallelClip';
import { SequenceClipData } from '../../ui/clips/SequenceClip';
import { WaitClipData } from '../../ui/clips/WaitClip';

export enum SkillPlayType {
  Sequence = 0,
  Parallel = 1,
}

/** Here the stage finds how many results the skill that plays shows. */
export const skillClipCountKey = 'skillClips';

@RegisterClass('SkillPlayClipData')
export class SkillPlayClipData extends DecoratorClipData {
  /** How the results follow one another. */
  Type = SkillPlayType.Sequence;
  /** All results of the skill are shown as one. */
  IsMerge = false;
  /** Above 0: not those that come after an effect of that kind. */
  SplitOnChenXia = 0;
  /** Seconds by which each result is later than the one before. */
  Stagger = 0;
}

/** A whole skill. Each further result of it adds a clip. */
@RegisterClass('SkillPlayClip')
export class SkillPlayClip extends DecoratorClip<SkillPlayClipData> {
  /** Holds a clip for each result. */
  declare protected child?: CompositeClip;
  private skillId = 0;
  private splitNext = false;
  /** What further results of the skill join. */
  private merged?: ActionNode;

  override init(data: SkillPlayClipData, target?: ClipResult): void {
    super.init(data, target);
    this.splitNext = false;
    const first: ActionNode | undefined = this.child;
    this.child = undefined;
    this.merged = first;
    if (!first) return;
    this.skillId = skillOf(first);
    this.makeInner().addChild(first);
  }

  override play(): void {
    if (this.status === ActionStateType.Idle) this.owner?.setVar(skillClipCountKey, this.child?.children.length ?? 0);
    super.play();
  }

  override addChild(clip: ActionNode): void {
    if (this.status !== ActionStateType.Idle) return;
    const { child: inner, data } = this;
    if (!inner) this.makeInner().addChild(clip);
    else if (data.IsMerge) this.merge(clip, inner);
    else if (data.Stagger > 0) inner.addChild(delayed(clip, inner.children.length * data.Stagger));
    else inner.addChild(clip);
  }

  private makeInner(): CompositeClip {
    const data = this.data.Type === SkillPlayType.Sequence ? new SequenceClipData() : new ParallelClipData();
    this.child = ClipRegistry.instance.create(data) as CompositeClip;
    return this.child;
  }

  private merge(clip: ActionNode, inner: CompositeClip): void {
    const results = clip.getTargets();
    const splits = this.data.SplitOnChenXia > 0 && results?.toArray().some(isChenXia);
    const isOwn = skillOf(clip) === this.skillId;
    if (isOwn && !this.splitNext) {
      this.merged?.addTargets(results);
      clip.finish();
    } else {
      inner.addChild(clip);
      if (isOwn) {
        this.merged = clip;
        this.splitNext = false;
      }
    }
    if (splits) this.splitNext = true;
  }
}

const isChenXia = ({ effectId }: ClipResult) => SkillExtTable.get(effectId)?.kind === EffectKind.ChenXia;

function skillOf(clip: ActionNode): number {
  return (
    clip
      .getTargets()
      ?.toArray()
      .find(({ skillId }) => skillId > 0)?.skillId ?? 0
  );
}

function delayed(clip: ActionNode, Duration: number): ActionNode {
  const wait = ClipRegistry.instance.create(Object.assign(new WaitClipData(), { Duration }));
  wait.addChild(clip);
  return wait;
}
