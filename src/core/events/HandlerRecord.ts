import { RegisterClass } from '../base/RegisterClass';
import type { PoolObject } from '../pool/ObjectPool';

type Handler = (sender: object, args: unknown[]) => void;

/** One subscription. */
@RegisterClass('HandlerRecord')
export class HandlerRecord implements PoolObject {
  handler?: Handler;
  target?: object;

  clone(): HandlerRecord {
    const record = new HandlerRecord();
    record.handler = this.handler;
    record.target = this.target;
    return record;
  }

  impl(): void {}

  recover(): void {
    this.handler = undefined;
    this.target = undefined;
  }
}
