import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { RewardParser } from '../../net/entity/RewardParser';
import type { Requests } from '../../net/message/serverModule';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { MainStateEventType } from '../../ui/state/MainStateEventType';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { UIMgr } from '../../ui/view/UIMgr';
import { ArenaModule } from './ArenaModule';
import { ArenaModuleEventType } from './ArenaModuleEventType';
import { ArenaMsg } from './ArenaMsg';

type Asked = Requests<typeof ArenaMsg>;

const callBack = ([done]: unknown[]) => {
  if (typeof done === 'function') done();
};

/** Whoever asks for rivals or reports may leave a function, which is called after the answer. */
@RegisterProxy
@RegisterClass('ArenaProxy')
export class ArenaProxy extends ServerProxy<typeof ArenaMsg> {
  static get Ins() {
    return single(ArenaProxy);
  }

  constructor() {
    super(ArenaMsg, {
      getArenaInfo({ arenaInfo }) {
        ArenaModule.Ins.info = arenaInfo;
      },
      getRivals({ opponents = [] }, args) {
        ArenaModule.Ins.opponents = opponents;
        callBack(args);
      },
      fight: () => ArenaProxy.Ins.getRivals(),
      getReports({ reports = [] }, args) {
        ArenaModule.Ins.reports = reports;
        callBack(args);
      },
      buy({ cost, stageInfo }) {
        RewardParser.Ins.apply(undefined, cost);
        ArenaModule.Ins.updateStageInfo(stageInfo);
      },
      infoPush({ arenaInfo }) {
        ArenaModule.Ins.info = arenaInfo;
      },
      reportPush({ report }) {
        const arena = ArenaModule.Ins;
        if (report) arena.reports = [...arena.reports, report];
      },
      claimRankReward({ reward, arenaInfo }) {
        RewardParser.Ins.apply(reward, undefined, false);
        if (arenaInfo) ArenaModule.Ins.setClaimed({ claimedRanks: arenaInfo.claimedRanks });
        UIMgr.Ins.refresh('TabPopup');
      },
      settlePush(settlement) {
        ArenaModule.Ins.settlement = settlement;
      },
      mopUp({ stageInfo, records = [] }) {
        ArenaModule.Ins.setStageInfo(stageInfo);
        MainStateMgr.Ins.emit(MainStateEventType.RepeatResultShown, records[0]);
      },
      claimCode({ reward, arenaInfo }) {
        const arena = ArenaModule.Ins;
        if (arenaInfo) arena.setClaimed({ claimedCodes: arenaInfo.claimedCodes });
        RewardParser.Ins.apply(reward);
        arena.emit(ArenaModuleEventType.InfoUpdated);
        MainStateMgr.Ins.emit(MainStateEventType.ExtraRewardsShown);
      },
    });
  }

  getArenaInfo(args?: unknown[]): void {
    this.send('getArenaInfo', {}, args);
  }

  getRivals(args?: unknown[]): void {
    this.send('getRivals', {}, args);
  }

  challenge(msg: Asked['fight'], args?: unknown[]): void {
    this.send('fight', msg, args);
  }

  getReports(args?: unknown[]): void {
    this.send('getReports', {}, args);
  }

  buy(msg: Asked['buy'], args?: unknown[]): void {
    this.send('buy', msg, args);
  }

  claimRankReward(msg: Asked['claimRankReward'], args?: unknown[]): void {
    this.send('claimRankReward', msg, args);
  }

  mopUp(msg: Asked['mopUp'], args?: unknown[]): void {
    this.send('mopUp', msg, args);
  }

  claimCode(msg: Asked['claimCode'], args?: unknown[]): void {
    this.send('claimCode', msg, args);
  }
}
