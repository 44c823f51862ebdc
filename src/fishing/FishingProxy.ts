import { RegisterClass } from '../core/base/RegisterClass';
import { single } from '../core/base/single';
import { RegisterProxy } from '../net/session/NetProxyRegistry';
import { ServerProxy } from '../net/session/ServerProxy';
import { FishingModule } from './FishingModule';
import { FishingMsg } from './FishingMsg';

@RegisterProxy
@RegisterClass('FishingProxy')
export class FishingProxy extends ServerProxy<typeof FishingMsg> {
  static get Ins() {
    return single(FishingProxy);
  }

  constructor() {
    const store = () => FishingModule.Ins;
    super(FishingMsg, {
      getInfo({ info, tackles }) {
        store().applyInfo(info);
        store().setTackles(tackles);
      },
      getSpirits: ({ spirits }) => store().setSpirits(spirits),
      spiritsUpdate: ({ spirits, removed }) => store().updateSpirits(spirits, removed),
      getHandbook: null,
      getPower: null,
      powerPush: null,
      buyPower: null,
      fishing: null,
      useBait: null,
      changeIsland: null,
      fishingLog: null,
      masterExp: null,
      masterBreak: null,
      sellFish: null,
      keepFish: null,
      bountySubmit: null,
      tackleUpLevel: null,
      tackleReroll: null,
      tackleRerollSave: null,
      activateSet: null,
      claimIsland: null,
      upLevel: null,
    });
  }

  requestInfo(): void {
    this.send('getInfo');
  }

  requestSpirits(): void {
    this.send('getSpirits');
  }
}
