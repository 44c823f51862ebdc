import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { RewardParser } from '../../net/entity/RewardParser';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { SkinModule } from './SkinModule';
import { SkinMsg } from './SkinMsg';

@RegisterProxy
@RegisterClass('SkinProxy')
export class SkinProxy extends ServerProxy<typeof SkinMsg> {
  static get Ins() {
    return single(SkinProxy);
  }

  constructor() {
    const skins = () => SkinModule.Ins;
    super(SkinMsg, {
      skinList({ skinList, owned, claimed }) {
        skins().addOwned(owned);
        skins().putSkinItems(skinList);
        skins().setClaimed(claimed);
      },
      skinWear: answer => skins().onWearAnswer(answer),
      skinActivate({ gained, spent }, [done]) {
        RewardParser.Ins.apply(gained, spent, false);
        if (typeof done === 'function') done();
      },
      skinCollect({ gained, claimed }, args) {
        skins().onClaimAnswer(claimed, gained?.exp?.[0]?.num ?? 0, args);
        const [, done] = args;
        if (typeof done === 'function') done();
      },
      skinPush: ({ owned }) => skins().addOwned(owned, true),
    });
  }

  requestSkinList(args?: unknown[]): void {
    this.send('skinList', undefined, args);
  }

  wearSkin(msg: { uuid: string }, args?: unknown[]): void {
    this.send('skinWear', msg, args);
  }

  /** Buys the skin of that code. A function among the arguments is called when the player has it. */
  activateSkin(msg: { id: number }, args?: [done?: () => void]): void {
    this.send('skinActivate', msg, args);
  }

  /** Takes the star experience for having the skin of that code. */
  collectSkin(msg: { id: number }, args?: [code: number, done?: () => void]): void {
    this.send('skinCollect', msg, args);
  }
}
