import { RegisterClass } from '../../core/base/RegisterClass';
import { readJson } from '../../core/base/readJson';
import { single } from '../../core/base/single';
import { toast } from '../../core/open/toast';
import { RewardParser } from '../../net/entity/RewardParser';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { DuelModule } from './DuelModule';
import { DuelModuleEventType } from './DuelModuleEventType';
import { DuelMsg, type FightScores } from './DuelMsg';

/** What a challenge has changed, from the answer. */
export const scoresIn = (key: string) => readJson<FightScores>(key, 'What a challenge has changed');

@RegisterProxy
@RegisterClass('DuelProxy')
export class DuelProxy extends ServerProxy<typeof DuelMsg> {
  static get Ins() {
    return single(DuelProxy);
  }

  constructor() {
    super(DuelMsg, {
      getInfo({ info }) {
        DuelModule.Ins.info = info;
      },
      fight({ info, rivals = [], consume, key }) {
        const arena = DuelModule.Ins;
        RewardParser.Ins.apply(undefined, consume, false); // the battle brings its reward itself
        arena.info = info;
        arena.rivals = rivals;
        arena.extInfo = scoresIn(key);
        arena.emit(DuelModuleEventType.ChallengeDone);
      },
      refresh({ rivals = [] }, [options]) {
        if ((options as { showPop?: boolean } | undefined)?.showPop) toast.show('刷新成功');
        DuelModule.Ins.rivals = rivals;
      },
      buy({ info, reward, consume }) {
        DuelModule.Ins.info = info;
        RewardParser.Ins.apply(reward, consume);
      },
      getRecords({ records = [] }) {
        DuelModule.Ins.records = records;
      },
    });
  }

  getInfo(args?: unknown[]): void {
    this.send('getInfo', {}, args);
  }

  challenge(msg: { targetId: number | bigint }, args?: unknown[]): void {
    this.send('fight', msg, args);
  }

  /** Asks for others to challenge. With [{ showPop: true }] the player is told when they are there. */
  refresh(args?: unknown[]): void {
    this.send('refresh', {}, args);
  }

  /** Tickets. */
  buy(msg: { num: number }, args?: unknown[]): void {
    this.send('buy', msg, args);
  }

  getRecords(args?: unknown[]): void {
    this.send('getRecords', {}, args);
  }
}
