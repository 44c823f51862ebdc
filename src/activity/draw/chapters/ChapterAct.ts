/*
 * Handles activity Act348: it decides the red dot from the linked market and from the player's
 * means to walk on, and puts the cost of a move into the top bar. Both uses take that cost from
 * moveCostIn.
 */
import { EATYE } from '../../../data/EATYE';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import type { CostListData } from '../../../ui/common/cost/CostList';
import { ActHandler, type ActHooks } from '../../ActHandler';
import { ActHelpTable } from '../../ActHelpTable';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { topBarOf } from '../../topBar';
import { type ChapterConfig, type ChapterData, isAtTheEnd, moveCostIn } from './chapters';

const configOf = (id: number) => ActModule.Ins.getInfo<ChapterConfig>(id)?.config;

/** The player can walk on, or get something in the market. */
@ActDecorator(EATYE.Act348)
export class ChapterAct extends ActHandler {
  override viewName = 'ActChapterShopView';
  override readonly dotFollows = 'items';
  override hooks: ActHooks = {
    redDotCheck(id) {
      const market = ActHelpTable.get(id)?.linkAct;
      if (market && ActModule.Ins.hasDot(market)) return true;
      const data = ActModule.Ins.getData<ChapterData>(id);
      // Config, data and cost can each be missing. The next line tests data and cost first, so its
      // assertions hold.
      const [cost] = moveCostIn(configOf(id), data?.chapter);
      return Boolean(data && cost) && !isAtTheEnd(data!) && EntityFactory.Ins.checkCost([cost!]);
    },
  };

  override topBarData(): CostListData {
    // No chapter is passed here, while the dot check passes the player's own.
    return topBarOf(moveCostIn(configOf(this.code))[0]);
  }
}
