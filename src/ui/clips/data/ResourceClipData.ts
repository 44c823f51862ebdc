import { RegisterClass } from '../../../core/base/RegisterClass';
import { battlePort } from '../battlePort';
import { TimelineClipData } from './TimelineClipData';

@RegisterClass('ResourceClipData')
export class ResourceClipData extends TimelineClipData {
  /** Prefab of an effect, in the battle's folder. */
  EffectPath = '';

  override collectResources(paths: string[]): void {
    if (this.EffectPath) paths.push(battlePort.fullPath(this.EffectPath));
  }
}
