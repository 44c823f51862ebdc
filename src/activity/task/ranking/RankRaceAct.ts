import { UserCacheMgr } from '../../../core/storage/UserCacheMgr';
import { EATYE } from '../../../data/EATYE';
import { ActHandler } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';

const keyOf = (id: number) => `seenRace${id}`;

/** Its dot shines until the player has looked at it once. */
@ActDecorator(EATYE.Act404)
export class RankRaceAct extends ActHandler {
  override viewName = 'ActRankRaceView';
  override hooks = { redDotCheck: (id: number) => !UserCacheMgr.Ins.getValue(keyOf(id)) };
}

export function noteRaceSeen(id: number): void {
  UserCacheMgr.Ins.setValue(keyOf(id), 1);
  ActModule.Ins.refreshDot(id);
}
