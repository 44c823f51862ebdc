import { RiskModule } from '../../../adventure/RiskModule';
import { RiskModuleEventType } from '../../../adventure/RiskModuleEventType';
import { listOf } from '../../../core/base/readJson';
import { EATYE } from '../../../data/EATYE';
import { PayGoodsModule } from '../../../player/recharge/PayGoodsModule';
import type { ActHooks } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import type { GoalKind, MilestoneConfig, MilestoneData } from './milestones';
import { livePacks, type Pack, PackAct, packHooks } from './PackAct';

export interface Milestone extends Pack {
  kind: GoalKind;
  goal: number;
  /** When it came, in server seconds. */
  begin: number;
}

/** Packs for what the player has reached. The home screen has their button. */
@ActDecorator(EATYE.Act334)
export class MilestonePackAct extends PackAct<Milestone> {
  override viewName = 'ActMilestonePackPopup';
  override hooks: ActHooks = {
    endTime: packHooks.endTime,
    afterUpdate(id) {
      if (!id) return;
      ActModule.Ins.openOnce(id, () => {
        const [newest] = livePacks<Milestone>(id).sort((a, b) => b.begin - a.begin);
        return newest && { of: newest.code, args: { packId: newest.code } };
      });
      RiskModule.Ins.emit(RiskModuleEventType.ActDataReady);
    },
  };

  override packsOf(id: number): Milestone[] {
    const kinds = listOf(ActModule.Ins.getInfo<MilestoneConfig>(id)?.config);
    const { packs = {}, received } = ActModule.Ins.getData<MilestoneData>(id) ?? {};
    const bought = listOf(received).map(Number);
    return Object.entries(packs)
      .flatMap(([key, { goalKind, endDt }]) => {
        const [, length = 0, rows] = kinds.find(([kind]) => kind === goalKind) ?? [];
        const code = Number(key);
        const row = listOf(rows).find(([id]) => id === code);
        if (!row || bought.includes(code)) return [];
        const [, goodsId, goal, rewards] = row;
        return { code, goodsId, rewards, end: endDt, kind: goalKind, goal, begin: endDt - length };
      })
      .sort((a, b) => b.kind - a.kind || a.end - b.end || priceOf(a) - priceOf(b));
  }
}

const priceOf = ({ goodsId }: Pack) => PayGoodsModule.Ins.getGoods(goodsId)?.price ?? 0;
