import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import type { Requests } from '../../net/message/serverModule';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { RuneModule } from './RuneModule';
import { RuneMsg } from './RuneMsg';
import { RuneType } from './RuneType';

type Request<K extends keyof Requests<typeof RuneMsg>> = Requests<typeof RuneMsg>[K];

@RegisterProxy
@RegisterClass('RuneProxy')
export class RuneProxy extends ServerProxy<typeof RuneMsg> {
  static get Ins() {
    return single(RuneProxy);
  }

  constructor() {
    const store = () => RuneModule.Ins;
    super(RuneMsg, {
      runeList: ({ runes }) => store().onRuneList(runes),
      wear({ runes = [] }) {
        const worn = runes.find(({ pos, num }) => pos > 0 && num > 0);
        store().setRunes(runes, RuneType.Wear, worn ?? null);
      },
      takeOff: ({ runes }) => store().setRunes(runes, RuneType.TakeOff),
      changed: ({ runes }) => store().setRunes(runes, RuneType.Update),
      compose: answer => store().onComposed(answer),
    });
  }

  requestList(args?: unknown[]): void {
    this.send('runeList', undefined, args);
  }

  /** What the hero wears in that place comes off. */
  wear(msg: Request<'wear'>, args?: unknown[]): void {
    this.send('wear', msg, args);
  }

  /** Without a uuid, and with `pos` 0, everything that the hero wears. */
  takeOff(msg: Request<'takeOff'>, args?: unknown[]): void {
    this.send('takeOff', msg, args);
  }

  combine(msg: Request<'compose'>, args?: unknown[]): void {
    this.send('compose', msg, args);
  }
}
