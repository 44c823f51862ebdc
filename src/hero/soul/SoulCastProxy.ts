import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { RewardParser } from '../../net/entity/RewardParser';
import type { Requests } from '../../net/message/serverModule';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { SoulCastModule } from './SoulCastModule';
import { SoulCastModuleEventType } from './SoulCastModuleEventType';
import { SoulCastMsg } from './SoulCastMsg';

type Asked = Requests<typeof SoulCastMsg>;

const module = () => SoulCastModule.Ins;
const pay = (cost: Parameters<RewardParser['apply']>[1]) => RewardParser.Ins.apply(undefined, cost, false);

@RegisterProxy
@RegisterClass('SoulCastProxy')
export class SoulCastProxy extends ServerProxy<typeof SoulCastMsg> {
  static get Ins() {
    return single(SoulCastProxy);
  }

  constructor() {
    super(SoulCastMsg, {
      info({ heroes, info }, args) {
        module().setHeroes(heroes, true);
        module().setInfo(info);
        module().emit(SoulCastModuleEventType.Loaded, ...args);
      },
      select({ heroes, info }, args) {
        module().setHeroes(heroes);
        module().setInfo(info);
        module().emit(SoulCastModuleEventType.HeroSelected, ...args);
      },
      chooseTalent({ hero }, args) {
        module().putHero(hero);
        module().emit(SoulCastModuleEventType.TalentChosen, ...args);
      },
      cast({ cost, hero, info }, args) {
        pay(cost);
        module().putHero(hero);
        module().setInfo(info);
        module().emit(SoulCastModuleEventType.Cast, ...args);
      },
      resetTalent({ cost, hero }, args) {
        pay(cost);
        module().putHero(hero);
        module().emit(SoulCastModuleEventType.TalentsReset, ...args);
      },
      infoPush({ info }) {
        module().setInfo(info);
        module().emit(SoulCastModuleEventType.InfoPushed);
      },
      heroPush({ heroes, info }) {
        module().setHeroes(heroes);
        if (info) module().setInfo(info);
        module().emit(SoulCastModuleEventType.InfoPushed);
      },
      refresh({ info }, args) {
        module().setInfo(info);
        module().emit(SoulCastModuleEventType.Refreshed, ...args);
      },
      watchAd({ info }) {
        module().setInfo(info);
        module().emit(SoulCastModuleEventType.AdWatched);
      },
      useItem({ info, cost }) {
        pay(cost);
        module().setInfo(info);
        module().emit(SoulCastModuleEventType.ItemsUsed);
      },
    });
  }

  sendInfo(): void {
    this.send('info');
  }

  sendSelect(msg: Asked['select'], args?: unknown[]): void {
    this.send('select', msg, args);
  }

  sendChooseTalent(msg: Asked['chooseTalent'], args: [stage: number, talent: number]): void {
    this.send('chooseTalent', msg, args);
  }

  sendCast(msg: Asked['cast'], args: [isBreakthrough: boolean, stage: number]): void {
    this.send('cast', msg, args);
  }

  sendResetTalent(msg: Asked['resetTalent'], args?: unknown[]): void {
    this.send('resetTalent', msg, args);
  }

  sendRefresh(): void {
    this.send('refresh');
  }

  sendWatchAd(): void {
    this.send('watchAd');
  }

  sendUseItem(msg: Asked['useItem']): void {
    this.send('useItem', msg);
  }
}
