import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { toast } from '../../core/open/toast';
import { RewardParser } from '../../net/entity/RewardParser';
import type { Requests } from '../../net/message/serverModule';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { HeroAltarModule } from './HeroAltarModule';
import { HeroAltarModuleEventType } from './HeroAltarModuleEventType';
import { HeroAltarMsg, type SAltarInfo } from './HeroAltarMsg';

type Asked = Requests<typeof HeroAltarMsg>;

const keep = (info?: SAltarInfo) => info && HeroAltarModule.Ins.updateInfo(info);
const callBack = ([done]: unknown[]) => {
  if (typeof done === 'function') done();
};

/** Whoever asks for an altar or collects from it may leave a function, which is called after the answer. */
@RegisterProxy
@RegisterClass('HeroAltarProxy')
export class HeroAltarProxy extends ServerProxy<typeof HeroAltarMsg> {
  static get Ins() {
    return single(HeroAltarProxy);
  }

  constructor() {
    super(HeroAltarMsg, {
      getAltarInfo({ info }, args) {
        keep(info);
        callBack(args);
      },
      placeHero(answer, [first, second]) {
        RewardParser.Ins.apply(answer.reward, answer.cost, false);
        keep(answer.info);
        HeroAltarModule.Ins.emit(HeroAltarModuleEventType.Add, answer, first, second);
      },
      collectSlot({ info, reward, cost }, args) {
        RewardParser.Ins.apply(reward, cost);
        keep(info);
        callBack(args);
      },
      infoPush: ({ info }) => keep(info),
      unlockSlot({ info, cost }) {
        RewardParser.Ins.apply(undefined, cost);
        keep(info);
        toast.show('解锁成功');
      },
      slotAction({ info, cost }) {
        RewardParser.Ins.apply(undefined, cost);
        keep(info);
        toast.show('操作成功');
      },
      resultPush({ info, cost, reward }) {
        RewardParser.Ins.apply(reward, cost);
        keep(info);
      },
      setQuality: ({ info }) => keep(info),
    });
  }

  getAltarInfo(msg: Asked['getAltarInfo'], args?: unknown[]): void {
    this.send('getAltarInfo', msg, args);
  }

  placeHero(msg: Asked['placeHero'], args?: unknown[]): void {
    this.send('placeHero', msg, args);
  }

  collectSlot(msg: Asked['collectSlot'], args?: unknown[]): void {
    this.send('collectSlot', msg, args);
  }

  unlockSlot(msg: Asked['unlockSlot'], args?: unknown[]): void {
    this.send('unlockSlot', msg, args);
  }

  slotAction(msg: Asked['slotAction'], args?: unknown[]): void {
    this.send('slotAction', msg, args);
  }

  setQuality(msg: Asked['setQuality'], args?: unknown[]): void {
    this.send('setQuality', msg, args);
  }
}
