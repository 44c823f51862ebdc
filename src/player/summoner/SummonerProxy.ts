import { callBack } from '../../boot/session/callBack';
import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { SoundName } from '../../data/SoundName';
import { RewardParser } from '../../net/entity/RewardParser';
import type { Requests } from '../../net/message/serverModule';
import type { SCost } from '../../net/records/SReward';
import type { SummonerInfo } from '../../net/records/Summoner';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { FunnelStepType } from '../../platform/FunnelStepType';
import { SDKMgr } from '../../platform/SDKMgr';
import { AudioMgr } from '../../ui/audio/AudioMgr';
import { SummonerModule } from './SummonerModule';
import { SummonerModuleEventType } from './SummonerModuleEventType';
import { SummonerMsg } from './SummonerMsg';
import type { SummonerSkillKey } from './SummonerSkillKey';

type Asked = Requests<typeof SummonerMsg>;

/** Comes back with the answer, so that its listeners know whose wish it was. */
export interface AskedBy {
  source: SummonerSkillKey | string;
}

/** A function at the beginning of a request's arguments is called when the server has done it. */
@RegisterProxy
@RegisterClass('SummonerProxy')
export class SummonerProxy extends ServerProxy<typeof SummonerMsg> {
  static get Ins() {
    return single(SummonerProxy);
  }

  constructor() {
    const summoner = () => SummonerModule.Ins;
    const grow = ({ info, spent }: { info?: SummonerInfo; spent?: SCost }) => {
      RewardParser.Ins.apply(undefined, spent, false);
      summoner().setInfo(info);
    };
    super(SummonerMsg, {
      info: ({ info }) => summoner().setInfo(info),
      levelUp(answer, args) {
        AudioMgr.Ins.playSound(SoundName.LevelUp);
        grow(answer);
        callBack(answer, args);
        reportLevel(summoner().level);
      },
      advance(answer, args) {
        AudioMgr.Ins.playSound(SoundName.LevelUp);
        grow(answer);
        callBack(answer, args);
      },
      unlockSkillStep(answer, args) {
        grow(answer);
        summoner().emit(SummonerModuleEventType.SkillStepUnlocked, answer, ...args);
      },
      setSlots(answer, args) {
        summoner().setInfo(answer.info);
        summoner().emit(SummonerModuleEventType.SlotsChanged, answer, ...args);
      },
    });
  }

  requestInfo(args?: unknown[]): void {
    this.send('info', undefined, args);
  }

  levelUp(msg: Asked['levelUp'], args?: unknown[]): void {
    this.send('levelUp', msg, args);
  }

  advance(args?: unknown[]): void {
    this.send('advance', undefined, args);
  }

  unlockSkillStep(args: [by: AskedBy, step: number]): void {
    this.send('unlockSkillStep', undefined, args);
  }

  /** The slots as they shall be, all of them. */
  setSlots(msg: Asked['setSlots'], args: [by: AskedBy]): void {
    this.send('setSlots', msg, args);
  }
}

function reportLevel(level: number): void {
  const { LevelUp, SummonerLevel12, SummonerLevel2 } = FunnelStepType;
  SDKMgr.Ins.reportStep(LevelUp);
  if (level >= 12) SDKMgr.Ins.reportStep(SummonerLevel12);
  if (level >= 2) SDKMgr.Ins.reportStep(SummonerLevel2);
  $sdk.lv_up();
}
