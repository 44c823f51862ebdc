import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { toast } from '../../core/open/toast';
import { RewardParser } from '../../net/entity/RewardParser';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { ProfTowerModule } from './ProfTowerModule';
import { type ProfTowerInfo, ProfTowerMsg } from './ProfTowerMsg';
import type { TowerProgress } from './Tower';
import type { TakeRecords } from './TowerModule';

@RegisterProxy
@RegisterClass('ProfTowerProxy')
export class ProfTowerProxy extends ServerProxy<typeof ProfTowerMsg> {
  static get Ins() {
    return single(ProfTowerProxy);
  }

  constructor() {
    super(ProfTowerMsg, {
      getInfo({ info }) {
        info?.foreach((funcId, one) => ProfTowerModule.Ins.setProgress(towerOf(funcId), progressOf(one)));
      },
      infoPush({ funcId, info }) {
        ProfTowerModule.Ins.setProgress(towerOf(funcId), progressOf(info));
      },
      openBox({ err, funcId, info, reward }) {
        if (err > 0) ProfTowerModule.Ins.onRefused('openBox', err);
        else ProfTowerModule.Ins.takeBox(towerOf(funcId), reward, progressOf(info));
      },
      challenge({ err }) {
        if (err > 0) ProfTowerModule.Ins.onRefused('challenge', err);
      },
      buyTimes({ cost, timesInfo, funcId }, [num]) {
        RewardParser.Ins.apply(undefined, cost, false);
        ProfTowerModule.Ins.setTimes(towerOf(funcId), timesInfo);
        toast.show(`成功兑换${num}次`);
      },
      getRecords: ({ records = [] }, [done]) => (done as TakeRecords)(records),
    });
  }

  getInfo(): void {
    this.send('getInfo');
  }

  openBox(msg: { id: number; funcId: number }): void {
    this.send('openBox', msg);
  }

  challenge(msg: { funcId: number }): void {
    this.send('challenge', msg);
  }

  buyTimes(msg: { num: number; funcId: number }): void {
    this.send('buyTimes', msg, [msg.num]);
  }

  getRecords(msg: { id: number; funcId: number }, done: TakeRecords): void {
    this.send('getRecords', msg, [done]);
  }
}

const towerOf = (funcId: number) => ProfTowerModule.Ins.towerOf(funcId);

const progressOf = (info: ProfTowerInfo | undefined): TowerProgress | undefined =>
  info && { id: info.id, claimed: info.claimed ?? [], timesInfo: info.timesInfo };
