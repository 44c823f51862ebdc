import { BaseManager } from '../../core/base/BaseManager';
import { RegisterClass } from '../../core/base/RegisterClass';
import { RegisterManager } from '../../core/base/RegisterManager';
import { single } from '../../core/base/single';
import type { SEntity } from '../../net/records/SEntity';
import { DecomposeModuleEventType } from './DecomposeModuleEventType';

/** Tells whoever takes things apart how it went. It announces `DecomposeModuleEventType`. */
@RegisterManager
@RegisterClass('DecomposeModule')
export class DecomposeModule extends BaseManager {
  static get Ins() {
    return single(DecomposeModule);
  }

  onDone(): void {
    this.emit(DecomposeModuleEventType.Done);
  }

  onPreview(gains: readonly SEntity[] = []): void {
    this.emit(DecomposeModuleEventType.Preview, gains);
  }
}
