import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { toast } from '../../core/open/toast';
import { RewardParser } from '../../net/entity/RewardParser';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { DemonTowerModule } from './DemonTowerModule';
import { type DemonTowerInfo, DemonTowerMsg } from './DemonTowerMsg';
import type { TowerProgress } from './Tower';
import type { TakeRecords } from './TowerModule';

@RegisterProxy
@RegisterClass('DemonTowerProxy')
export class DemonTowerProxy extends ServerProxy<typeof DemonTowerMsg> {
  static get Ins() {
    return single(DemonTowerProxy);
  }

  constructor() {
    const take = ({ info }: { info?: DemonTowerInfo }) =>
      DemonTowerModule.Ins.setProgress(DemonTowerModule.Ins.tower, progressOf(info));
    super(DemonTowerMsg, {
      getInfo: take,
      infoPush: take,
      openBox({ err, info, reward }) {
        const { Ins } = DemonTowerModule;
        if (err > 0) Ins.onRefused('openBox', err);
        else Ins.takeBox(Ins.tower, reward, progressOf(info));
      },
      challenge({ err }) {
        if (err > 0) DemonTowerModule.Ins.onRefused('challenge', err);
      },
      buyTimes({ cost, timesInfo }, [num]) {
        RewardParser.Ins.apply(undefined, cost, false);
        DemonTowerModule.Ins.setTimes(DemonTowerModule.Ins.tower, timesInfo);
        toast.show(`成功兑换${num}次`);
      },
      getRecords: ({ records = [] }, [done]) => (done as TakeRecords)(records),
    });
  }

  getInfo(): void {
    this.send('getInfo');
  }

  openBox(msg: { id: number }): void {
    this.send('openBox', msg);
  }

  challenge(): void {
    this.send('challenge');
  }

  buyTimes(msg: { num: number }): void {
    this.send('buyTimes', msg, [msg.num]);
  }

  getRecords(msg: { id: number }, done: TakeRecords): void {
    this.send('getRecords', msg, [done]);
  }
}

/** Of several counts for one box the first one holds. */
function progressOf(info: DemonTowerInfo | undefined): TowerProgress | undefined {
  if (!info) return undefined;
  const { id, claimed = [], timesInfo } = info;
  const counts = new Map(claimed.toReversed().map(box => [box.id, box.num]));
  return { id, claimed: [...counts].flatMap(([floor, num]) => (num > 0 ? floor : [])), timesInfo };
}
