import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { RewardParser } from '../../net/entity/RewardParser';
import type { SReward } from '../../net/records/SReward';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { QualifyingModule } from './QualifyingModule';
import { QualifyingModuleEventType } from './QualifyingModuleEventType';
import { QualifyingMsg, type SPlayer } from './QualifyingMsg';

function onClaimed({ player, reward }: { player?: SPlayer; reward?: SReward }): void {
  RewardParser.Ins.apply(reward);
  QualifyingModule.Ins.updateInfo(player);
}

@RegisterProxy
@RegisterClass('QualifyingProxy')
export class QualifyingProxy extends ServerProxy<typeof QualifyingMsg> {
  static get Ins() {
    return single(QualifyingProxy);
  }

  constructor() {
    super(QualifyingMsg, {
      getInfo({ player, areaId, areas, thumbsUpMap }) {
        const { zones } = QualifyingModule.Ins;
        Object.assign(zones, { areaId: areaId || 1, areaCount: areas });
        zones.setThumbsUpMap(thumbsUpMap);
        QualifyingModule.Ins.updateInfo(player);
      },
      claimDailyReward: onClaimed,
      claimTierReward: onClaimed,
      claimIncome: onClaimed,
      buyChallenges({ player, cost }, [done]) {
        RewardParser.Ins.apply(undefined, cost, false);
        QualifyingModule.Ins.updateInfo(player);
        if (typeof done === 'function') done();
      },
      challenge({ err, record }) {
        if (err) QualifyingModule.Ins.emit(QualifyingModuleEventType.MatchFailed);
        else {
          QualifyingModule.Ins.addRecord(record);
          QualifyingProxy.Ins.sendGetInfo();
        }
      },
      getRobot: ({ robot }) => QualifyingModule.Ins.emit(QualifyingModuleEventType.RobotInfo, robot),
      getAreaRanks: (answer, [areaId]) => QualifyingModule.Ins.zones.setAreaRanks(Number(areaId), answer),
      giveThumbsUp({ reward, thumbsUpMap, thumbsUpCounts }, [areaId]) {
        RewardParser.Ins.apply(reward);
        QualifyingModule.Ins.zones.onThumbsUpResult(thumbsUpMap, thumbsUpCounts, Number(areaId));
      },
    });
  }

  sendGetInfo(): void {
    this.send('getInfo');
  }

  sendClaimDailyReward(msg: { code: number }): void {
    this.send('claimDailyReward', msg);
  }

  sendClaimTierReward(msg: { code: number }): void {
    this.send('claimTierReward', msg);
  }

  sendBuyChallenges(msg: { count: number }, onBought: () => void): void {
    this.send('buyChallenges', msg, [onBought]);
  }

  /** The server picks the rival. */
  sendChallenge(): void {
    this.send('challenge');
  }

  sendClaimIncome(): void {
    this.send('claimIncome');
  }

  sendGetRobot(msg: { robotId: number }): void {
    this.send('getRobot', msg);
  }

  sendGetAreaRanks(msg: { areaId: number }): void {
    this.send('getAreaRanks', msg, [msg.areaId]);
  }

  /** In the ranking of that zone. */
  sendThumbsUp(msg: { roleId: number; count: number }, areaId: number): void {
    this.send('giveThumbsUp', msg, [areaId]);
  }
}
