import { RegisterClass } from '../core/base/RegisterClass';
import { HeroMultiSelectPanel } from '../hero/choice/HeroMultiSelectPanel';
import { View } from '../ui/view/View';

/** Many heroes are chosen at once, which no window of the game asks for yet: `?view=HeroChoiceGallery`. */
@RegisterClass('HeroChoiceGallery')
export class HeroChoiceGallery extends View {
  readonly panel = this.c('panel', HeroMultiSelectPanel);

  override refresh(): void {
    this.panel.data = { chosenUuids: ['206'], filter: [[], []], expanded: false };
  }
}
