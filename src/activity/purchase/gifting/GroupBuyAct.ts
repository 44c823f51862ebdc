import { EATYE } from '../../../data/EATYE';
import { ActHandler } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { reachedStages } from '../../duties/reachedStages';
import { type GroupBuyConfig, type GroupBuyData, timesBought } from './groupBuy';

/** The dot tells of gifts that have been unlocked since the player last looked. */
@ActDecorator(EATYE.Act342)
export class GroupBuyAct extends ActHandler {
  override viewName = 'ActGroupBuyView';
  override hooks = {
    redDotCheck(id: number): boolean {
      const [, gifts = []] = ActModule.Ins.getInfo<GroupBuyConfig>(id)?.config ?? [];
      const data = ActModule.Ins.getData<GroupBuyData>(id);
      const seen = reachedStages(id);
      return gifts.some(
        ([code, , , limit, players]) =>
          players <= (data?.groupCount ?? 0) && timesBought(code, data) < limit && !seen.includes(code),
      );
    },
  };
}
