import { RegisterClass } from '../../../core/base/RegisterClass';
import { Vec3 } from '../../../engine/math';
import { DelayClip } from '../../../ui/clips/DelayClip';
import { TimelineClipData } from '../../../ui/clips/data/TimelineClipData';
import { ActorClipData } from './ActorClipData';

// Marks in the timelines of stories. Their fields are for those who write the stories; on the stage they only take
// their time.

@RegisterClass('ActorMoveClipData')
export class ActorMoveClipData extends ActorClipData {
  Pos = new Vec3();
}
@RegisterClass('ActorMoveClip')
export class ActorMoveClip extends DelayClip {}

@RegisterClass('ExpressionClipData')
export class ExpressionClipData extends TimelineClipData {
  Express = '';
}
@RegisterClass('ExpressionClip')
export class ExpressionClip extends DelayClip {}

@RegisterClass('ActorAnimClipData')
export class ActorAnimClipData extends ActorClipData {
  Speed = 1;
  IsLoop = false;
  IsReset = true;
}
@RegisterClass('ActorAnimClip')
export class ActorAnimClip extends DelayClip {}

@RegisterClass('ActorToggleClipData')
export class ActorToggleClipData extends ActorClipData {
  Value = true;
}
@RegisterClass('ActorToggleClip')
export class ActorToggleClip extends DelayClip {}

@RegisterClass('ActorCueAClipData')
export class ActorCueAClipData extends ActorClipData {}
@RegisterClass('ActorCueAClip')
export class ActorCueAClip extends DelayClip {}

@RegisterClass('ActorCueBClipData')
export class ActorCueBClipData extends ActorClipData {}
@RegisterClass('ActorCueBClip')
export class ActorCueBClip extends DelayClip {}

@RegisterClass('ActorCueCClipData')
export class ActorCueCClipData extends ActorClipData {}
@RegisterClass('ActorCueCClip')
export class ActorCueCClip extends DelayClip {}

@RegisterClass('StoryCueAClipData')
export class StoryCueAClipData extends TimelineClipData {}
@RegisterClass('StoryCueAClip')
export class StoryCueAClip extends DelayClip {}

@RegisterClass('StoryCueBClipData')
export class StoryCueBClipData extends TimelineClipData {}
@RegisterClass('StoryCueBClip')
export class StoryCueBClip extends DelayClip {}

@RegisterClass('ActorEffectClipData')
export class ActorEffectClipData extends ActorClipData {
  EID = '';
  offset = new Vec3();
  time = 0.5;
  IsScale = false;
  Scale = 1;
  scaleTime = 0.5;
}
@RegisterClass('ActorEffectClip')
export class ActorEffectClip extends DelayClip {}

@RegisterClass('StoryZoomClipData')
export class StoryZoomClipData extends TimelineClipData {
  Scale = 0.5;
}
@RegisterClass('StoryZoomClip')
export class StoryZoomClip extends DelayClip {}

@RegisterClass('StoryShakeClipData')
export class StoryShakeClipData extends TimelineClipData {
  Range = 50;
  Count = 3;
  Decay = 2;
}
@RegisterClass('StoryShakeClip')
export class StoryShakeClip extends DelayClip {}

@RegisterClass('CameraPosClipData')
export class CameraPosClipData extends TimelineClipData {
  offset = new Vec3();
}
@RegisterClass('CameraPosClip')
export class CameraPosClip extends DelayClip {}

@RegisterClass('SpareClipData')
export class SpareClipData extends TimelineClipData {}
@RegisterClass('SpareClip')
export class SpareClip extends DelayClip {}
