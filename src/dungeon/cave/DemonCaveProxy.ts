import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { toast } from '../../core/open/toast';
import { RewardParser } from '../../net/entity/RewardParser';
import type { Requests } from '../../net/message/serverModule';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { DemonCaveModule } from './DemonCaveModule';
import { DemonCaveMsg } from './DemonCaveMsg';

type CaveRequests = Requests<typeof DemonCaveMsg>;

@RegisterProxy
@RegisterClass('DemonCaveProxy')
export class DemonCaveProxy extends ServerProxy<typeof DemonCaveMsg> {
  static get Ins() {
    return single(DemonCaveProxy);
  }

  constructor() {
    const cave = () => DemonCaveModule.Ins;
    super(DemonCaveMsg, {
      getInfo: ({ info }) => cave().setInfo(info),
      challenge: ({ info }) => cave().setInfo(info),
      sweep({ info, reward }) {
        cave().setInfo(info);
        cave().onSwept(reward);
      },
      buyTimes({ info, cost }) {
        const { buyTimes = 0, stageL } = cave().info ?? {};
        cave().setInfo(info && { ...info, buyTimes: info.buyTimes, cTimes: info.cTimes, stageL });
        RewardParser.Ins.apply(undefined, cost, false);
        toast.show(`成功兑换${(info?.buyTimes ?? 0) - buyTimes}次`);
      },
      update: ({ info }) => cave().setInfo(info),
    });
  }

  requestInfo(): void {
    this.send('getInfo');
  }

  challenge(msg: CaveRequests['challenge']): void {
    this.send('challenge', msg);
  }

  sweep(msg: CaveRequests['sweep']): void {
    this.send('sweep', msg);
  }

  exchangeTimes(msg: CaveRequests['buyTimes']): void {
    this.send('buyTimes', msg);
  }
}
