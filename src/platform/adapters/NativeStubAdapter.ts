import { RegisterClass } from '../../core/base/RegisterClass';
import { Logger } from '../../core/log/Logger';
import { engine } from '../../engine/Engine';
import { ReadyAdapter } from './ReadyAdapter';
import { sdkOrder } from './sdkOrder';

/** An installed app without a host SDK: for looking at the client. Nobody logs in there and nobody pays. */
@RegisterClass('NativeStubAdapter')
export class NativeStubAdapter extends ReadyAdapter {
  override pay(order: string): void {
    Logger.log('pay', sdkOrder(order));
  }

  override restart(): void {
    engine.restart();
  }

  override exitGame(): void {
    engine.end();
  }
}
