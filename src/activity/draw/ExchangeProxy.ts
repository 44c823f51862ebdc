import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { DrawUpdateType } from './DrawUpdateType';
import { ExchangeMsg } from './ExchangeMsg';
import { LuckyDrawModule } from './LuckyDrawModule';

@RegisterProxy
@RegisterClass('ExchangeProxy')
export class ExchangeProxy extends ServerProxy<typeof ExchangeMsg> {
  static get Ins() {
    return single(ExchangeProxy);
  }

  constructor() {
    super(ExchangeMsg, {
      drawInfo: ({ info }) => LuckyDrawModule.Ins.updateInfo(info, DrawUpdateType.InfoUpdated),
      draw: ({ info, reward, cost, tierText }) =>
        LuckyDrawModule.Ins.updateInfo(info, DrawUpdateType.Drawn, reward, cost, tierText),
      drawInfoPush: null,
    });
  }

  requestInfo(args?: unknown[]): void {
    this.send('drawInfo', undefined, args);
  }

  draw(msg: { count: number }, args?: unknown[]): void {
    this.send('draw', msg, args);
  }
}
