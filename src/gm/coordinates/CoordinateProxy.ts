import { callBack } from '../../boot/session/callBack';
import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import type { Requests } from '../../net/message/serverModule';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { CoordinateModule } from './CoordinateModule';
import { CoordinateMsg } from './CoordinateMsg';

type Asked = Requests<typeof CoordinateMsg>;

/** The first of `args`, if it is a function, gets the answer. */
@RegisterProxy
@RegisterClass('CoordinateProxy')
export class CoordinateProxy extends ServerProxy<typeof CoordinateMsg> {
  static get Ins() {
    return single(CoordinateProxy);
  }

  constructor() {
    super(CoordinateMsg, {
      infos: callBack,
      report: callBack,
      sync: message => CoordinateModule.Ins.syncInfos(message),
      command8: null,
    });
  }

  requestInfos(msg: Asked['infos'], args?: unknown[]): void {
    this.send('infos', msg, args);
  }

  reportPosition(msg: Asked['report'], args?: unknown[]): void {
    this.send('report', msg, args);
  }

  sendCommand8(msg: Asked['command8'], args?: unknown[]): void {
    this.send('command8', msg, args);
  }
}
