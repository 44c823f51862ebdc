import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { toast } from '../../core/open/toast';
import { RewardParser } from '../../net/entity/RewardParser';
import type { Requests } from '../../net/message/serverModule';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { NetSession } from '../../net/session/NetSession';
import { ServerProxy } from '../../net/session/ServerProxy';
import type { StageInfo } from '../RiskMsg';
import { AdvModule } from './AdvModule';
import { AdvMsg } from './AdvMsg';
import { AdvTurretTable } from './AdvTurretTable';

type Request<K extends keyof Requests<typeof AdvMsg>> = Requests<typeof AdvMsg>[K];

/** The player can't take part in this week's contest. */
const BARRED = 11665;

@RegisterProxy
@RegisterClass('AdvProxy')
export class AdvProxy extends ServerProxy<typeof AdvMsg> {
  static get Ins() {
    return single(AdvProxy);
  }

  constructor() {
    const adv = () => AdvModule.Ins;
    super(AdvMsg, {
      fetch({ stageInfo, enrolInfo, inspireData, buffs, adInfo }) {
        setStage(stageInfo);
        adv().setEnrolInfo(enrolInfo);
        adv().setInspireInfo(inspireData);
        adv().setBuffList(buffs);
        adv().setAdInfo(adInfo);
      },
      enrol({ err, enrolInfo }) {
        tellError('enrol', err);
        adv().onEnrolResult(enrolInfo, err === 0);
      },
      report({ stageInfo, rewardInfo, buffGain, buffs }) {
        setStage(stageInfo);
        RewardParser.Ins.apply(rewardInfo, undefined, false);
        adv().setBuffList(buffs, buffGain);
      },
      fight({ err, stageInfo }) {
        tellError('fight', err);
        if (!err) setStage(stageInfo);
      },
      useItem({ turret, costInfo }, [request]) {
        RewardParser.Ins.apply(undefined, costInfo);
        adv().setTurret(turret);
        const boost = AdvTurretTable.get((request as Request<'useItem'> | undefined)?.code ?? 0);
        if (boost) toast.show(`${boost.name}生效时间增加${Math.floor(boost.time / 60)}分钟`);
      },
      stageReward({ stageInfo, rewardInfo }) {
        RewardParser.Ins.apply(rewardInfo);
        setStage(stageInfo);
      },
      offline: answer => adv().showOfflineResult(answer),
      offlinePush: news => adv().showOfflineResult(news),
      resume: turret => adv().setTurret(turret),
      inspire({ inspireData, costInfo }) {
        RewardParser.Ins.apply(undefined, costInfo);
        adv().onInspireResult(inspireData);
      },
      watchAd({ adInfo, rewardInfo, buffs }) {
        RewardParser.Ins.apply(rewardInfo);
        adv().setAdInfo(adInfo);
        adv().setBuffList(buffs);
        adv().adverts.finish();
      },

      pause: null,
    });
  }

  fetch(args?: unknown[]): void {
    this.send('fetch', undefined, args);
  }

  enrol(args?: unknown[]): void {
    this.send('enrol', undefined, args);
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

  resume(args?: unknown[]): void {
    this.send('resume', undefined, args);
  }

  pause(args?: unknown[]): void {
    this.send('pause', undefined, args);
  }

  inspire(msg: Request<'inspire'>, args?: unknown[]): void {
    this.send('inspire', msg, args);
  }

  watchAd(msg: Request<'watchAd'>, args?: unknown[]): void {
    this.send('watchAd', msg, args);
  }
}

/** An answer may come without what it is about: then nothing has changed. */
function setStage(info: StageInfo | undefined): void {
  if (info) AdvModule.Ins.setStageInfo(info);
}

function tellError(command: 'enrol' | 'fight', err: number): void {
  if (!err) return;
  NetSession.Ins.onServerError(AdvMsg.id, AdvMsg.commands[command].in.cmd, err);
  if (err === BARRED) AdvModule.Ins.markBarred();
}
