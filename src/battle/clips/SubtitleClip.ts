import { RiskModule } from '../../adventure/RiskModule';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TimelineClipData } from '../../ui/clips/data/TimelineClipData';
import { TimelineClip } from '../../ui/clips/TimelineClip';
import { UIMgr } from '../../ui/view/UIMgr';

@RegisterClass('SubtitleClipData')
export class SubtitleClipData extends TimelineClipData {
  /** Who is introduced. */
  code = 0;
}

/** Somebody is introduced, if the player looks at the adventure. The card closes by itself. */
@RegisterClass('SubtitleClip')
export class SubtitleClip extends TimelineClip<SubtitleClipData> {
  protected override onPlay(): void {
    const { code } = this.data;
    if (code && RiskModule.Ins.showIntro) UIMgr.Ins.open('UnitIntroCard', ViewLayerType.Window, { code });
    else this.remaining = 0;
  }
}
