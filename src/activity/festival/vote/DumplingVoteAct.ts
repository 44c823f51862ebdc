import { EATYE } from '../../../data/EATYE';
import { EntityType } from '../../../data/EntityType';
import { RedDotKey } from '../../../data/RedDotKey';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { ActHandler } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import type { DumplingVoteConfig } from './dumplingVote';

@ActDecorator(EATYE.Act378)
export class DumplingVoteAct extends ActHandler {
  override viewName = 'ActDumplingVotePopup';
  override readonly dotFollows = 'items';
  override festivals = { [EATYE.Act378]: RedDotKey.DragonBoatFest };
  override hooks = {
    redDotCheck(id: number) {
      const { voteItem = 0 } = ActModule.Ins.getInfo<DumplingVoteConfig>(id)?.config?.t_const ?? {};
      return (EntityFactory.Ins.createByType(EntityType.Item, voteItem)?.hasNum ?? 0) > 0;
    },
  };
}
