import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { toast } from '../../core/open/toast';
import { RewardParser } from '../../net/entity/RewardParser';
import type { Requests } from '../../net/message/serverModule';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { EliteArenaMsg } from './EliteArenaMsg';

type Asked = Requests<typeof EliteArenaMsg>;

/** Credits what the arena gives and takes. Nobody keeps the rest until there is a window for it. */
@RegisterProxy
@RegisterClass('EliteArenaProxy')
export class EliteArenaProxy extends ServerProxy<typeof EliteArenaMsg> {
  static get Ins() {
    return single(EliteArenaProxy);
  }

  constructor() {
    const credit = ({ reward }: { reward?: Parameters<RewardParser['apply']>[0] }) => RewardParser.Ins.apply(reward);
    super(EliteArenaMsg, {
      getInfo: null,
      getGroups: null,
      vote({ cost }) {
        RewardParser.Ins.apply(undefined, cost);
        toast.show('支持成功');
      },
      getBattle: null,
      getBattles: null,
      getRecords: null,
      statusPush: null,
      battlesPush: null,
      infoPush: null,
      numbersPush: null,
      getTasks: null,
      claimTask: credit,
      claimLevel: credit,
      progressPush: null,
      enter: null,
      rewardPush: ({ reward, cost }) => RewardParser.Ins.apply(reward, cost, false),
    });
  }

  getInfo(): void {
    this.send('getInfo');
  }

  getGroups(): void {
    this.send('getGroups');
  }

  vote(msg: Asked['vote']): void {
    this.send('vote', msg);
  }

  getBattle(msg: Asked['getBattle']): void {
    this.send('getBattle', msg);
  }

  getBattles(): void {
    this.send('getBattles');
  }

  getRecords(): void {
    this.send('getRecords');
  }

  getTasks(): void {
    this.send('getTasks');
  }

  claimTask(msg: Asked['claimTask']): void {
    this.send('claimTask', msg);
  }

  claimLevel(msg: Asked['claimLevel']): void {
    this.send('claimLevel', msg);
  }

  enter(): void {
    this.send('enter');
  }
}
