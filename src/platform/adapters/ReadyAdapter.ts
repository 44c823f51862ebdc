import type { SDKMgr } from '../SDKMgr';
import { PlatformBridge } from './PlatformBridge';

/** A host that the game need not wait for. */
export abstract class ReadyAdapter extends PlatformBridge {
  private isStarted = false;

  override init(manager: SDKMgr): void {
    super.init(manager);
    if (!this.isStarted) this.start();
    this.isStarted = true;
    this.reportReady();
  }

  /** Once, before the first login. */
  protected start(): void {}
}
