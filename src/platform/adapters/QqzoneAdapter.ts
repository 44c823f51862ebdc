import { RegisterClass } from '../../core/base/RegisterClass';
import type { SDKMgr } from '../SDKMgr';
import { PlatformBridge } from './PlatformBridge';

@RegisterClass('QqzoneAdapter')
export class QqzoneAdapter extends PlatformBridge {
  override init(manager: SDKMgr): void {
    super.init(manager);
    this.reportReady();
  }

  override getOsId(): number {
    return 0;
  }
}
