import { RegisterClass } from '../../core/base/RegisterClass';
import { MiniGameKind } from '../../data/MiniGameKind';
import { AdPlacement } from '../../platform/AdPlacement';
import { HelpAdPopup } from '../hall/HelpAdPopup';
import { MiniGameEventType } from '../hall/MiniGameEventType';
import { MiniGameModule } from '../hall/MiniGameModule';

/** How the figure is drawn. */
@RegisterClass('LineHintAdPopup')
export class LineHintAdPopup extends HelpAdPopup {
  protected readonly kind = MiniGameKind.Line;
  protected readonly placement = AdPlacement.LineHint;

  protected help(): void {
    MiniGameModule.Ins.emit(MiniGameEventType.LineHintGranted);
  }
}
