import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import type { SummonPoolType } from '../../data/SummonPoolType';
import { RewardParser } from '../../net/entity/RewardParser';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { NetSession } from '../../net/session/NetSession';
import { ServerProxy } from '../../net/session/ServerProxy';
import { MainStateEventType } from '../../ui/state/MainStateEventType';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { UIMgr } from '../../ui/view/UIMgr';
import { SummonModule } from './SummonModule';
import { SummonModuleEventType } from './SummonModuleEventType';
import { SummonMsg } from './SummonMsg';

const { out, in: answer } = SummonMsg.commands.summon;

export interface SummonRequest {
  summonId: number;
}

@RegisterProxy
@RegisterClass('SummonProxy')
export class SummonProxy extends ServerProxy<typeof SummonMsg> {
  static get Ins() {
    return single(SummonProxy);
  }

  constructor() {
    super(SummonMsg, {
      summonGet({ info }) {
        SummonModule.Ins.setInfo(info);
        UIMgr.Ins.refresh('TabPopup');
      },
      summon(s2c, [c2s, skipEffect]) {
        if (s2c.err > 0) {
          NetSession.Ins.onServerError(SummonMsg.id, answer.cmd, s2c.err);
          SummonModule.Ins.emit(SummonModuleEventType.SummonFailed);
        } else SummonModule.Ins.onSummoned({ s2c, c2s: c2s as SummonRequest, skipEffect: skipEffect === true });
      },
      summonInfoPush: ({ info }) => SummonModule.Ins.setInfo(info),
      summonGetAll: ({ infos }) => SummonModule.Ins.setInfos(infos),
      summonClaim({ reward, info }) {
        RewardParser.Ins.apply(reward);
        SummonModule.Ins.setInfo(info);
        MainStateMgr.Ins.emit(MainStateEventType.ExtraRewardsShown);
      },
      summonLogGet: null,
      summonTry: null,
    });
  }

  /** The server has not answered the last draw yet. */
  get isSummoning(): boolean {
    return NetSession.Ins.findPending(SummonMsg.id, out.cmd) !== undefined;
  }

  sendGetInfo(msg: { kind: SummonPoolType }, args?: unknown[]): void {
    this.send('summonGet', msg, args);
  }

  /** `skipEffect`: the player doesn't want to wait for animations. */
  sendSummon(msg: SummonRequest, skipEffect: boolean): void {
    this.send('summon', msg, [msg, skipEffect]);
  }

  sendClaim(msg: { code: number; kind: SummonPoolType }, args?: unknown[]): void {
    this.send('summonClaim', msg, args);
  }
}
