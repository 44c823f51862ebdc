import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { RewardParser } from '../../net/entity/RewardParser';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { TimesActionMsg } from './TimesActionMsg';

function tell(answer: object, args: unknown[]): void {
  const [done] = args;
  if (typeof done === 'function') done(answer, args);
}

/** Whoever asks gives a callback as the first of `args`, which gets the answer. */
@RegisterProxy
@RegisterClass('TimesActionProxy')
export class TimesActionProxy extends ServerProxy<typeof TimesActionMsg> {
  static get Ins() {
    return single(TimesActionProxy);
  }

  constructor() {
    super(TimesActionMsg, {
      getInfo: tell,
      act(answer, args) {
        RewardParser.Ins.apply(answer.reward, answer.cost);
        tell(answer, args);
      },
    });
  }

  requestInfo(args: unknown[]): void {
    this.send('getInfo', {}, args);
  }

  sendAction(msg: { num: number }, args: unknown[]): void {
    this.send('act', msg, args);
  }
}
