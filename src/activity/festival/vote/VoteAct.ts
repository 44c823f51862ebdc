import { TimeMgr } from '../../../core/time/TimeMgr';
import { EATYE } from '../../../data/EATYE';
import { ActHandler, type ActHooks } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { type VoteConfig, type VoteData, voteEnd } from './heroVote';

@ActDecorator(EATYE.Act35)
export class VoteAct extends ActHandler {
  override viewName = 'ActVoteView';
  override hooks: ActHooks<VoteData> = {
    redDotCheck(id) {
      const info = ActModule.Ins.getInfo<VoteConfig>(id);
      const data = ActModule.Ins.getData<VoteData>(id);
      return info !== undefined && data !== undefined && !data.vote && voteEnd(info) > TimeMgr.Ins.serverTime();
    },
  };
}
