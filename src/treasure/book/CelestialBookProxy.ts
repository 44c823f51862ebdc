import { callBack } from '../../boot/session/callBack';
import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { RewardParser } from '../../net/entity/RewardParser';
import type { Requests } from '../../net/message/serverModule';
import type { SCost } from '../../net/records/SReward';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { CelestialBookModule } from './CelestialBookModule';
import { CelestialBookMsg } from './CelestialBookMsg';

type Request<K extends keyof Requests<typeof CelestialBookMsg>> = Requests<typeof CelestialBookMsg>[K];

/** A function at the beginning of a request's arguments is called when the server has done it. */
@RegisterProxy
@RegisterClass('CelestialBookProxy')
export class CelestialBookProxy extends ServerProxy<typeof CelestialBookMsg> {
  static get Ins() {
    return single(CelestialBookProxy);
  }

  constructor() {
    const store = () => CelestialBookModule.Ins;
    const pay = (cost?: SCost) => RewardParser.Ins.apply(undefined, cost, false);
    super(CelestialBookMsg, {
      info: ({ bookInfo }) => store().setBookInfo(bookInfo),
      levelUp({ cost, bookInfo }) {
        pay(cost);
        if (bookInfo) store().setBookExp(bookInfo.level);
      },
      starUp(answer, args) {
        pay(answer.cost);
        store().updateBooks(answer.bookInfo?.vehicles);
        callBack(answer, args);
      },
      wear: ({ bookInfo }) => store().updateBooks(bookInfo?.vehicles),
      redeem: null,
      shown: ({ summonerInfo }) => store().setShownBook(summonerInfo),
      changed: ({ bookInfo }) => store().setBookInfo(bookInfo),
      refine(answer, args) {
        pay(answer.cost);
        if (answer.bookInfo) store().setRefineLevel(answer.bookInfo.refine);
        callBack(answer, args);
      },
    });
  }

  requestBookInfo(): void {
    this.send('info');
  }

  levelUpBook(msg: Request<'levelUp'>): void {
    this.send('levelUp', msg);
  }

  starUpBook(msg: Request<'starUp'>, args?: unknown[]): void {
    this.send('starUp', msg, args);
  }

  wearBook(msg: Request<'wear'>): void {
    this.send('wear', msg);
  }

  showBook(msg: Request<'show'>): void {
    this.send('show', msg);
  }

  refineBook(msg: Request<'refine'>, args?: unknown[]): void {
    this.send('refine', msg, args);
  }
}
