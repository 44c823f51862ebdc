import { RegisterClass } from '../../core/base/RegisterClass';
import { os2Id } from '../../data/PlatformType';
import { PlatformBridge } from './PlatformBridge';

/** No host at all. To the server it is a phone with Android, wherever it runs. */
@RegisterClass('StubPlatformBridge')
export class StubPlatformBridge extends PlatformBridge {
  override getOsId(): number {
    return os2Id['Android']!;
  }
}
