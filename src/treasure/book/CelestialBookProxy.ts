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
      starUp({ cost, bookInfo }) {
        pay(cost);
        store().updateBooks(bookInfo?.vehicles);
      },
      wear: ({ bookInfo }) => store().updateBooks(bookInfo?.vehicles),
      redeem: null,
      shown: ({ summonerInfo }) => store().setShownBook(summonerInfo),
      changed: ({ bookInfo }) => store().setBookInfo(bookInfo),
      refine({ cost, bookInfo }) {
        pay(cost);
        if (bookInfo) store().setRefineLevel(bookInfo.refine);
      },
    });
  }

  requestBookInfo(): void {
    this.send('info');
  }

  levelUpBook(msg: Request<'levelUp'>): void {
    this.send('levelUp', msg);
  }

  starUpBook(msg: Request<'starUp'>): void {
    this.send('starUp', msg);
  }

  wearBook(msg: Request<'wear'>): void {
    this.send('wear', msg);
  }

  showBook(msg: Request<'show'>): void {
    this.send('show', msg);
  }

  refineBook(msg: Request<'refine'>): void {
    this.send('refine', msg);
  }
}
