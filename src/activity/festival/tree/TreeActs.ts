import { EATYE } from '../../../data/EATYE';
import { EntityType } from '../../../data/EntityType';
import { GoodsState } from '../../../data/GoodsState';
import { GuildModule } from '../../../guild/GuildModule';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import type { CostListData } from '../../../ui/common/cost/CostList';
import { ActHandler, type ActHooks } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { goalState } from '../../popups/growth';
import { topBarOf } from '../../topBar';
import type { TreeConfig, TreeData } from './treeCare';

const configOf = (id: number) => ActModule.Ins.getInfo<TreeConfig>(id)?.config;

/** The guild's tree needs something, or gives something. */
@ActDecorator(EATYE.Act363)
export class TreeCareAct extends ActHandler {
  override viewName = 'ActTreeCareView';
  override readonly dotFollows = ['items', 'guild'] as const;
  override hooks: ActHooks<TreeData> = {
    redDotCheck(id) {
      const config = configOf(id);
      const data = ActModule.Ins.getData<TreeData>(id);
      if (!config || !data || !GuildModule.Ins.isInGuild()) return false;
      const { hasNum = 0 } = EntityFactory.Ins.createByType(EntityType.Item, config.t_const.muckItem) ?? {};
      const isDue = config.growthGoals?.some(goal => goalState(goal, data) === GoodsState.CANGET) ?? false;
      return hasNum > 0 || Boolean(data.events) || isDue;
    },
  };

  override topBarData(): CostListData | undefined {
    const { muckItem } = configOf(this.code)?.t_const ?? {};
    return muckItem ? topBarOf([EntityType.Item, muckItem]) : undefined;
  }
}

@ActDecorator(EATYE.Act1363)
export class TreeBuildAct extends TreeCareAct {
  override viewName = 'ActTreeBuildView';
}

@ActDecorator(EATYE.Act2363)
export class TreeGrowAct extends TreeCareAct {
  override viewName = 'ActTreeGrowView';
}

@ActDecorator(EATYE.Act3363)
export class TreeGrowSkinAct extends TreeCareAct {
  override viewName = 'ActTreeGrowSkinView';
}

@ActDecorator(EATYE.Act5363)
export class TreeBuildSkinAct extends TreeCareAct {
  override viewName = 'ActTreeBuildSkinView';
}
