import { callBack } from '../../boot/session/callBack';
import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { RewardParser } from '../../net/entity/RewardParser';
import type { Requests } from '../../net/message/serverModule';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { HeroSkinModule } from './HeroSkinModule';
import { HeroSkinMsg } from './HeroSkinMsg';

type Asked = Requests<typeof HeroSkinMsg>;

/** Callbacks are called when the request has succeeded. */
@RegisterProxy
@RegisterClass('HeroSkinProxy')
export class HeroSkinProxy extends ServerProxy<typeof HeroSkinMsg> {
  static get Ins() {
    return single(HeroSkinProxy);
  }

  constructor() {
    const module = () => HeroSkinModule.Ins;
    const onWorn = (answer: { skins?: Parameters<HeroSkinModule['setSkins']>[0] }, args: unknown[]) => {
      module().setSkins(answer.skins);
      callBack(answer, args);
    };
    super(HeroSkinMsg, {
      getSkinInfo({ skins, books, activeIds }) {
        module().setSkins(skins, true);
        module().setBooks(books);
        module().setActiveIds(activeIds);
      },
      unlockSkin(answer, args) {
        RewardParser.Ins.apply(answer.reward, answer.cost, false);
        callBack(answer, args);
      },
      putOnSkin: onWorn,
      putDownSkin: onWorn,
      skinsPush: ({ skins }) => module().setSkins(skins),
      skinBooksPush: ({ books }) => module().setBooks(books),
      activateSkinBook(answer, args) {
        module().onBookActivated(answer.activeIds, answer.reward?.exp?.[0]?.num ?? 0, args);
        callBack(answer, args.slice(1));
      },
      activeIdsPush: null,
    });
  }

  requestInfo(args?: unknown[]): void {
    this.send('getSkinInfo', undefined, args);
  }

  unlockSkin(msg: Asked['unlockSkin'], args?: [done?: () => void]): void {
    this.send('unlockSkin', msg, args);
  }

  putOnSkin(msg: Asked['putOnSkin'], args?: [done?: () => void]): void {
    this.send('putOnSkin', msg, args);
  }

  putDownSkin(msg: Asked['putDownSkin'], args?: [done?: () => void]): void {
    this.send('putDownSkin', msg, args);
  }

  activateBook(msg: Asked['activateSkinBook'], args?: [code: number, done?: () => void]): void {
    this.send('activateSkinBook', msg, args);
  }
}
