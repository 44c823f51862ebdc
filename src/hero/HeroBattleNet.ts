import { RegisterClass } from '../core/base/RegisterClass';
import { single } from '../core/base/single';
import type { Requests } from '../net/message/serverModule';
import { RegisterProxy } from '../net/session/NetProxyRegistry';
import { ServerProxy } from '../net/session/ServerProxy';
import { HeroBattleMsg } from './HeroBattleMsg';

type Asked = Requests<typeof HeroBattleMsg>;

/** No screen shows these challenges yet: what servers tell of them is heard and dropped. */
@RegisterProxy
@RegisterClass('HeroBattleNet')
export class HeroBattleNet extends ServerProxy<typeof HeroBattleMsg> {
  static get Ins() {
    return single(HeroBattleNet);
  }

  constructor() {
    super(HeroBattleMsg, {
      info: null,
      setPositions: null,
      challenge: null,
      infoPush: null,
      sweep: null,
      select: null,
    });
  }

  requestInfo(args?: unknown[]): void {
    this.send('info', undefined, args);
  }

  savePositions(msg: Asked['setPositions'], args?: unknown[]): void {
    this.send('setPositions', msg, args);
  }

  challenge(msg: Asked['challenge'], args?: unknown[]): void {
    this.send('challenge', msg, args);
  }

  sweep(args?: unknown[]): void {
    this.send('sweep', undefined, args);
  }

  select(msg: Asked['select'], args?: unknown[]): void {
    this.send('select', msg, args);
  }
}
