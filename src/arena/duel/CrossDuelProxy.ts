import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { toast } from '../../core/open/toast';
import { RewardParser } from '../../net/entity/RewardParser';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { CrossDuelModule } from './CrossDuelModule';
import { CrossDuelModuleEventType } from './CrossDuelModuleEventType';
import { CrossDuelMsg } from './DuelMsg';
import { scoresIn } from './DuelProxy';

@RegisterProxy
@RegisterClass('CrossDuelProxy')
export class CrossDuelProxy extends ServerProxy<typeof CrossDuelMsg> {
  static get Ins() {
    return single(CrossDuelProxy);
  }

  constructor() {
    super(CrossDuelMsg, {
      getInfo({ info, inWar, warType }, [options]) {
        const arena = CrossDuelModule.Ins;
        arena.info = info;
        arena.inWar = inWar;
        arena.warType = warType;
        if (inWar && (options as { autoRefresh?: boolean } | undefined)?.autoRefresh) CrossDuelProxy.Ins.refresh();
      },
      fight({ info, rivals = [], reward, consume, key }) {
        const arena = CrossDuelModule.Ins;
        RewardParser.Ins.apply(reward, consume, false);
        arena.info = info;
        arena.rivals = rivals;
        arena.extInfo = scoresIn(key);
      },
      refresh(answer, args) {
        CrossDuelModule.Ins.rivals = answer.rivals ?? [];
        CrossDuelModule.Ins.emit(CrossDuelModuleEventType.Refreshed, answer, args);
      },
      buy({ info, reward, consume }, [num]) {
        CrossDuelModule.Ins.info = info;
        RewardParser.Ins.apply(reward, consume);
        tellGained(num);
      },
      getRecords: (answer, args) => CrossDuelModule.Ins.emit(CrossDuelModuleEventType.RecordsArrived, answer, args),
      useTicket({ info, consume }, [num]) {
        CrossDuelModule.Ins.info = info;
        RewardParser.Ins.apply(undefined, consume, false);
        tellGained(num);
      },
    });
  }

  /** With [{ autoRefresh: true }] it also asks whom a player who takes part may challenge. */
  getInfo(args?: unknown[]): void {
    this.send('getInfo', {}, args);
  }

  challenge(msg: { targetId: number | bigint }, args?: unknown[]): void {
    this.send('fight', msg, args);
  }

  refresh(args?: unknown[]): void {
    this.send('refresh', {}, args);
  }

  /** Challenges. With their number as the first argument the player is told of them. */
  buy(msg: { num: number }, args?: unknown[]): void {
    this.send('buy', msg, args);
  }

  /** The same for tickets, which become challenges. */
  useTicket(msg: { num: number }, args?: unknown[]): void {
    this.send('useTicket', msg, args);
  }

  getRecords(args?: unknown[]): void {
    this.send('getRecords', {}, args);
  }
}

const tellGained = (num: unknown) => {
  if (num) toast.show(`成功兑换${num}次挑战次数`);
};
