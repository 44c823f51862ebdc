import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { ResPath } from '../../../core/res/ResPath';
import { EATYE } from '../../../data/EATYE';
import { EntityType } from '../../../data/EntityType';
import { VirtualItemType } from '../../../data/VirtualItemType';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import type { ActArgs } from '../../view/ActWindow';
import { PassPopup } from './PassPopup';
import { samplePass } from './samplePass';

const duel = {
  badge: ResPath.iconPath('arena'),
  exp: VirtualItemType.CrossDuelPassExp,
  tip: '参加跨服斗法，提升战令等级',
};
const bossEvent = {
  badge: ResPath.iconPath('boss'),
  exp: VirtualItemType.BossEventPassExp,
  tip: '挑战群魔乱舞，提升战令等级',
};

/** The pass of a contest. */
@RegisterClass('ActExchangePassPopup')
export class ActExchangePassPopup extends PassPopup {
  private get contest() {
    return this.code === EATYE.Act1033 ? bossEvent : duel;
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.badge.source = this.contest.badge;
    this.lb_tip.string = this.contest.tip;
  }

  /** Where the experience comes from. */
  protected override onJump(): void {
    const data = EntityFactory.Ins.createByType(EntityType.Exp, this.contest.exp);
    UIMgr.Ins.open('ItemDetailPopup', ViewLayerType.Window, { data, showWays: true });
  }
}

sampleArgs(ActExchangePassPopup, () => samplePass(EATYE.DuelBounty));
