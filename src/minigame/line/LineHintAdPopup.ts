import { RegisterClass } from '../../core/base/RegisterClass';
import { MiniGameKind } from '../../data/MiniGameKind';
import { AdPlacement } from '../../platform/AdPlacement';
import { sampleArgs } from '../../ui/view/samples';
import { HelpAdPopup } from '../hall/HelpAdPopup';

/** How the figure is drawn. */
@RegisterClass('LineHintAdPopup')
export class LineHintAdPopup extends HelpAdPopup {
  protected readonly kind = MiniGameKind.Line;
  protected readonly placement = AdPlacement.LineHint;
}

sampleArgs(LineHintAdPopup, () => ({ onHelp() {} }));
