import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { SoundName } from '../../../data/SoundName';
import { AudioMgr } from '../../../ui/audio/AudioMgr';
import type { RiseRow, UpArrowLabel } from '../../../ui/common/attr/UpArrowLabel';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { PopupView } from '../../../ui/view/PopupView';
import { sampleArgs } from '../../../ui/view/samples';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { inspireRises } from './inspireRows';

/** What the player's team has gained. */
@RegisterClass('InsprieSuccessView')
export class InsprieSuccessView extends PopupView<readonly RiseRow[]> {
  override closeOnMaskTap = false;
  private readonly headline = this.c('headline', SpinePlayer);
  private readonly rows = this.c('rows', LayoutListView<UpArrowLabel>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override onOpen(): void {
    AudioMgr.Ins.playSound(SoundName.InspireSuccess);
    this.headline.playIntro();
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  override refresh(): void {
    this.rows.items = this.args;
  }
}

sampleArgs(InsprieSuccessView, () => inspireRises(2, 5));
