import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { toast } from '../../core/open/toast';
import type { Requests } from '../../net/message/serverModule';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { SubscribeMsg } from './SubscribeMsg';

type Request = Requests<typeof SubscribeMsg>;

@RegisterProxy
@RegisterClass('SubscribeProxy')
export class SubscribeProxy extends ServerProxy<typeof SubscribeMsg> {
  static get Ins() {
    return single(SubscribeProxy);
  }

  constructor() {
    super(SubscribeMsg, { subscribe: () => toast.show('订阅成功'), subscribeCheck: null });
  }

  /** The player has agreed to a reminder at the host. */
  subscribe(msg: Request['subscribe'], args?: unknown[]): void {
    this.send('subscribe', msg, args);
  }

  subscribeCheck(args?: unknown[]): void {
    this.send('subscribeCheck', {}, args);
  }
}
