import { ClassUtil } from '../../core/base/ClassUtil';
import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { PoolMgr } from '../../core/pool/PoolMgr';
import type { Class } from '../../engine/registry';
import type { ActionNode } from './ActionNode';
import type { ClipResult } from './ClipResult';
import type { ClipDataNode } from './data/ClipDataNode';

/** Which clip plays which data. Timeline files name the data classes; a clip needs only to be registered. */
const clipNames: Readonly<Record<string, string>> = {
  // what plays others
  ParallelClipData: 'ParallelClip',
  RandomClipData: 'RandomClip',
  SequenceClipData: 'SequenceClip',
  SelectorClipData: 'SelectorClip',
  SkillPlayClipData: 'SkillPlayClip',
  WaitClipData: 'WaitClip',
  SucceedClipData: 'SucceedClip',
  DetachClipData: 'DetachClip',
  EmptyDecoratorData: 'UntilSuccessClip',

  // time and checks
  DelayClipData: 'DelayClip',
  TargetEffectCheckData: 'TargetEffectCheck',
  KeyValueRecord: 'BlackboardEqualsCheck',
  BlackboardSetClipData: 'BlackboardSetClip',

  // units
  UnitVisibleClipData: 'UnitVisibleClip',
  UnitActionClipData: 'UnitActionClip',
  UnitFacingClipData: 'UnitFacingClip',
  UnitActivateClipData: 'UnitActivateClip',
  UnitResetClipData: 'UnitResetClip',
  UnitOpacityClipData: 'UnitOpacityClip',
  FocusUnitsClipData: 'FocusUnitsClip',
  MoveToTargetClipData: 'MoveToTargetClip',
  ClipDataStub: 'MoveBackClip',

  // skills
  SkillEffectClipData: 'SkillEffectClip',
  HitClipData: 'HitClip',
  ProjectileClipData: 'ProjectileClip',
  LineEffectClipData: 'LineEffectClip',
  SkillNameClipData: 'SkillNameClip',
  SkillTipClipData: 'SkillTipClip',
  SkillCastNotifyClipData: 'SkillCastNotifyClip',
  ForwardValueClipData: 'ForwardValueClip',
  ResetValueClipData: 'ResetValueClip',

  // the stage
  StageRateClipData: 'StageRateClip',
  StageCallClipData: 'StageCallClip',
  ShakeClipData: 'ShakeClip',
  SoundClipData: 'SoundClip',

  // a battle's beginning and end
  AppearClipData: 'AppearClip',
  BannerClipData: 'BannerClip',
  SubtitleClipData: 'SubtitleClip',
  StoryClipData: 'StoryClip',
  StageStartClipData: 'StageStartClip',
  SkillStepClipData: 'SkillStepClip',
  ClipDataCcStub: 'BattleEndClip',

  // stories
  ActorSpawnClipData: 'ActorSpawnClip',
  DialogueClipData: 'DialogueClip',
  ActorMoveClipData: 'ActorMoveClip',
  ExpressionClipData: 'ExpressionClip',
  ActorAnimClipData: 'ActorAnimClip',
  ActorToggleClipData: 'ActorToggleClip',
  ActorHookClipData: 'ActorHookClip',
  ActorEffectClipData: 'ActorEffectClip',
  ActorCueAClipData: 'ActorCueAClip',
  ActorCueBClipData: 'ActorCueBClip',
  ActorCueCClipData: 'ActorCueCClip',
  StoryCueAClipData: 'StoryCueAClip',
  StoryCueBClipData: 'StoryCueBClip',
  StoryZoomClipData: 'StoryZoomClip',
  StoryShakeClipData: 'StoryShakeClip',
  CameraPosClipData: 'CameraPosClip',
  SpareClipData: 'SpareClip',
  PlayerCallClipData: 'PlayerCallClip',
  EndPlayClipData: 'EndPlayClip',
};

/** Makes the clips that play trees of clip data. */
@RegisterClass('ClipRegistry')
export class ClipRegistry {
  static get instance() {
    return single(ClipRegistry);
  }

  private readonly refs = new Map(Object.entries(clipNames));

  /** In place of what played the data before. */
  addRef(data: Class<ClipDataNode>, clip: Class<ActionNode>): void {
    this.refs.set(ClassUtil.getClassName(data), ClassUtil.getClassName(clip));
  }

  /** With all clips below it. It throws for data that nothing plays. */
  create(data: ClipDataNode | undefined, target?: ClipResult): ActionNode {
    const name = ClassUtil.getClassName(data) ?? 'an unknown class';
    const clip = data && (PoolMgr.Ins.impl(this.refs.get(name) ?? '') as ActionNode | undefined);
    if (!clip) throw new Error(`No clip plays ${name}`);
    clip.init(data, target);
    return clip;
  }
}
