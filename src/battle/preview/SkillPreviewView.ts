import { RegisterClass } from '../../core/base/RegisterClass';
import { View } from '../../ui/view/View';

/** Shows the `SkillPreviewScene`: `?view=SkillPreviewView`. */
@RegisterClass('SkillPreviewView')
export class SkillPreviewView extends View {
  override isFullScreen = true;
}
