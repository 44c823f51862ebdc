import { sessionPort } from './sessionPort';

const WaitingText = '请稍候...';

/** Blocks the screen, at most once at a time. */
export class WaitingOverlay {
  private isShown = false;

  show(): void {
    if (!this.isShown) sessionPort.showLoading(WaitingText);
    this.isShown = true;
  }

  hide(): void {
    if (this.isShown) sessionPort.hideLoading();
    this.isShown = false;
  }
}
