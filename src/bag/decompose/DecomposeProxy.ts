/*
 * Sends the requests for taking things apart and hands the answers on to the rest of the client.
 * Callers get no return value: a preview reaches them through the module, and the end of
 * `decompose` through the module and the optional callback. The handlers given to `super` and the
 * methods below share their keys, so each method's answer lands in the handler of the same name.
 */
import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { RewardParser } from '../../net/entity/RewardParser';
import type { Requests } from '../../net/message/serverModule';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { DecomposeModule } from './DecomposeModule';
import { DecomposeMsg } from './DecomposeMsg';

/** For runes: `{ kind: EntityType.Rune, runeUuids: [{ uuid, num }] }`. */
export type DecomposeRequest = Requests<typeof DecomposeMsg>['decompose'];

@RegisterProxy
@RegisterClass('DecomposeProxy')
export class DecomposeProxy extends ServerProxy<typeof DecomposeMsg> {
  static get Ins() {
    return single(DecomposeProxy);
  }

  constructor() {
    super(DecomposeMsg, {
      decompose({ rewardInfo, costInfo }, [done]) {
        // The gains and costs are applied first, so whoever hears `onDone` or `done` finds them
        // already counted.
        RewardParser.Ins.apply(rewardInfo, costInfo);
        DecomposeModule.Ins.onDone();
        // `done` is what `decompose` put beside the request, and undefined when the caller gave
        // none.
        if (typeof done === 'function') done();
      },
      preview: ({ gains }) => DecomposeModule.Ins.onPreview(gains?.entities),
      getInfo: null,
      kindReward: null,
    });
  }

  decompose(request: DecomposeRequest, done?: () => void): void {
    this.send('decompose', request, [done]);
  }

  /** `DecomposeModuleEventType.Preview` brings the answer. */
  preview(request: DecomposeRequest): void {
    this.send('preview', request);
  }

  getInfo(): void {
    this.send('getInfo');
  }

  kindReward(kind: number): void {
    this.send('kindReward', { kind });
  }
}
