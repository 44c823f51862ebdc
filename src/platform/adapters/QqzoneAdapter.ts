import { RegisterClass } from '../../core/base/RegisterClass';
import { ReadyAdapter } from './ReadyAdapter';

@RegisterClass('QqzoneAdapter')
export class QqzoneAdapter extends ReadyAdapter {
  override getOsId(): number {
    return 0;
  }
}
