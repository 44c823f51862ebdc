import { RegisterClass } from '../../../core/base/RegisterClass';
import { MainStateEventType } from '../../state/MainStateEventType';
import { MainStateMgr } from '../../state/MainStateMgr';
import { GameLabel } from '../../widgets/GameLabel';
import { OverlayView } from '../OverlayView';
import { TipPanelMgr } from './TipPanelMgr';

/**
 * A hint in the middle of the screen. The next touch takes it away, and reaches what lies below. While touches are
 * blocked none would, so it goes when that begins.
 */
@RegisterClass('TipPanelView')
export class TipPanelView extends OverlayView<string> {
  override blockInput = false;
  override closeSound = false;
  readonly text = this.c('text', GameLabel);

  protected override onShow(): void {
    this.listen(this.root!, 'touch-start', () => TipPanelMgr.Ins.hide());
    this.listen(MainStateMgr.Ins, MainStateEventType.TouchBlock, (_, [isBlocked]: [boolean]) => {
      if (isBlocked) TipPanelMgr.Ins.hide();
    });
  }

  override refresh(): void {
    this.text.string = this.args;
  }
}
