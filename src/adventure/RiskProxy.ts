import { RegisterClass } from '../core/base/RegisterClass';
import { single } from '../core/base/single';
import { toast } from '../core/open/toast';
import { type RewardOptions, RewardParser } from '../net/entity/RewardParser';
import type { Requests } from '../net/message/serverModule';
import { RegisterProxy } from '../net/session/NetProxyRegistry';
import { ServerProxy } from '../net/session/ServerProxy';
import { RiskModule } from './RiskModule';
import { RiskModuleEventType } from './RiskModuleEventType';
import { type HangupInfo, RiskMsg, type StageInfo } from './RiskMsg';
import { RiskStageTable } from './RiskStageTable';
import { TurretTable } from './TurretTable';

type Request<K extends keyof Requests<typeof RiskMsg>> = Requests<typeof RiskMsg>[K];

@RegisterProxy
@RegisterClass('RiskProxy')
export class RiskProxy extends ServerProxy<typeof RiskMsg> {
  static get Ins() {
    return single(RiskProxy);
  }

  constructor() {
    const risk = () => RiskModule.Ins;
    super(RiskMsg, {
      info({ stageInfo, hangupInfo }) {
        setIncome(hangupInfo);
        setStage(stageInfo);
        risk().emit(RiskModuleEventType.Inited);
      },
      sync: ({ hangupInfo }) => setIncome(hangupInfo),
      collect({ rewardInfo, hangupInfo }) {
        setIncome(hangupInfo);
        RewardParser.Ins.apply(rewardInfo);
      },
      report({ stageInfo, rewardInfo }) {
        setStage(stageInfo);
        RewardParser.Ins.apply(rewardInfo, undefined, false);
      },
      fight: ({ stageInfo }) => setStage(stageInfo),
      useItem({ turret, costInfo }, [request]) {
        RewardParser.Ins.apply(undefined, costInfo);
        risk().setTurret(turret);
        const boost = TurretTable.get((request as Request<'useItem'> | undefined)?.code ?? 0);
        if (boost) toast.show(`${boost.name}生效时间增加${Math.floor(boost.time / 60)}分钟`);
      },
      stageReward({ stageInfo, rewardInfo }) {
        setStage(stageInfo);
        RewardParser.Ins.apply(rewardInfo, undefined, true, true, previewedReward());
      },
      offline: answer => risk().showOfflineResult(answer),
      hangupPush: ({ info }) => setIncome(info),
      adCollect({ rewardInfo, hangupInfo }) {
        RewardParser.Ins.apply(rewardInfo);
        setIncome(hangupInfo);
      },
      resume: turret => risk().setTurret(turret),
      adBoost({ boostAd, turret }) {
        const { boostInfo } = risk();
        if (boostInfo) risk().updateInfo(Object.assign(boostInfo, { boostAd }));
        risk().setTurret(turret);
        risk().emit(RiskModuleEventType.BoostAdDone);
      },

      drops: null,
      help: null,
      pause: null,
    });
  }

  info(args?: unknown[]): void {
    this.send('info', undefined, args);
  }

  sync(args?: unknown[]): void {
    this.send('sync', undefined, args);
  }

  collect(args?: unknown[]): void {
    this.send('collect', undefined, args);
  }

  report(msg: Request<'report'>, args?: unknown[]): void {
    this.send('report', msg, args);
  }

  fight(args?: unknown[]): void {
    this.send('fight', undefined, args);
  }

  /** The player is told of the boost when the request itself is the first argument. */
  useItem(msg: Request<'useItem'>, args?: unknown[]): void {
    this.send('useItem', msg, args);
  }

  stageReward(msg: Request<'stageReward'>, args?: unknown[]): void {
    this.send('stageReward', msg, args);
  }

  help(msg: Request<'help'>, args?: unknown[]): void {
    this.send('help', msg, args);
  }

  adCollect(args?: unknown[]): void {
    this.send('adCollect', undefined, args);
  }

  resume(args?: unknown[]): void {
    this.send('resume', undefined, args);
  }

  pause(args?: unknown[]): void {
    this.send('pause', undefined, args);
  }

  adBoost(args?: unknown[]): void {
    this.send('adBoost', undefined, args);
  }
}

/** An answer may come without what it is about: then nothing has changed. */
function setStage(info: StageInfo | undefined): void {
  if (info) RiskModule.Ins.setStageInfo(info);
}

function setIncome(info: HangupInfo | undefined): void {
  if (info) RiskModule.Ins.updateInfo(info);
}

/** Along with one stage's reward the player sees what waits further on: the preview of the stage that comes next. */
function previewedReward(): RewardOptions {
  const stage = RiskStageTable.get(RiskModule.Ins.nextRewardStage())?.previewStage ?? 0;
  const rewards = RiskStageTable.get(stage)?.rewards;
  if (!rewards) return {};
  return { extraTitle: `通关第${stage}关可领取`, extraRewards: rewards };
}
