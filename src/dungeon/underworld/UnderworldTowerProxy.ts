import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { RewardParser } from '../../net/entity/RewardParser';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { NetSession } from '../../net/session/NetSession';
import { ServerProxy } from '../../net/session/ServerProxy';
import { UnderworldTowerModule } from './UnderworldTowerModule';
import { UnderworldTowerModuleEventType } from './UnderworldTowerModuleEventType';
import { UnderworldTowerMsg } from './UnderworldTowerMsg';

@RegisterProxy
@RegisterClass('UnderworldTowerProxy')
export class UnderworldTowerProxy extends ServerProxy<typeof UnderworldTowerMsg> {
  static get Ins() {
    return single(UnderworldTowerProxy);
  }

  constructor() {
    const tower = () => UnderworldTowerModule.Ins;
    super(UnderworldTowerMsg, {
      getInfo: ({ info }) => tower().setInfo(info, UnderworldTowerModuleEventType.InfoLoaded),
      update: ({ info }) => tower().setInfo(info),
      getGoalReward({ info, reward }) {
        RewardParser.Ins.apply(reward);
        tower().setInfo(info, UnderworldTowerModuleEventType.RewardClaimed);
      },
      getDailyReward({ info, reward }) {
        RewardParser.Ins.apply(reward);
        tower().setInfo(info, UnderworldTowerModuleEventType.RewardClaimed);
      },
      fight({ err }, [onRefused]) {
        if (!err) return;
        NetSession.Ins.onServerError(UnderworldTowerMsg.id, UnderworldTowerMsg.commands.fight.in.cmd, err);
        (onRefused as (() => void) | undefined)?.();
      },
    });
  }

  getInfo(): void {
    this.send('getInfo');
  }

  getGoalReward(msg: { id: number }): void {
    this.send('getGoalReward', msg);
  }

  getDailyReward(): void {
    this.send('getDailyReward');
  }

  /** Without a refusal, a battle comes. */
  fight(onRefused: () => void): void {
    this.send('fight', {}, [onRefused]);
  }
}
