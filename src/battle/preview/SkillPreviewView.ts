import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { View } from '../../ui/view/View';
import { ScaleButton } from '../../ui/widgets/ScaleButton';

/** Shows the `SkillPreviewScene`: `?view=SkillPreviewView`. */
@RegisterClass('SkillPreviewView')
export class SkillPreviewView extends View {
  override isFullScreen = true;
  private readonly closeBtn = this.c('closeBtn', ScaleButton);

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }
}
