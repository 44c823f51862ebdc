import { RegisterClass } from '../../../core/base/RegisterClass';
import { ListViewEnum } from '../../../core/enums/ListViewEnum';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { ResPath } from '../../../core/res/ResPath';
import { EATYE } from '../../../data/EATYE';
import { EntityType } from '../../../data/EntityType';
import { VirtualItemType } from '../../../data/VirtualItemType';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActPopup } from '../../view/BaseActPopup';
import { PassRowItem } from './PassRowItem';
import { PassWindow } from './PassWindow';
import type { PassRow } from './passes';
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

/** The pass of a contest. Below the list stands the next milestone. */
@RegisterClass('ActExchangePassPopup')
export class ActExchangePassPopup extends PassWindow(BaseActPopup) {
  private readonly title = this.c('title', GameLabel);
  private readonly banner = this.c('banner', GameSprite);
  readonly milestone = this.c('milestone', PassRowItem);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  private get contest() {
    return this.code === EATYE.Act1033 ? bossEvent : duel;
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    const [picture] = this.pass.pictures;
    if (picture) this.banner.source = ResPath.extPath('123', picture);
    this.title.string = this.pass.title;
    this.badge.source = this.contest.badge;
    this.lb_tip.string = this.contest.tip;
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.list, ListViewEnum.CellsBuilt, this.showMilestone);
  }

  protected override showRows(rows: readonly PassRow[]): void {
    super.showRows(rows);
    this.showMilestone();
  }

  /** The first one behind what the list shows, or else the last of all. */
  private showMilestone(): void {
    const milestones = this.pass.rows.filter(({ isMilestone }) => isMilestone);
    const lastShown = this.list.items[this.list.endIndex - 1]?.id ?? 0;
    const next = milestones.find(({ id }) => id >= lastShown) ?? milestones.at(-1);
    this.milestone.node.active = next !== undefined;
    this.milestone.data = next;
  }

  /** Where the experience comes from. */
  protected override onJump(): void {
    const data = EntityFactory.Ins.createByType(EntityType.Exp, this.contest.exp);
    UIMgr.Ins.open('ItemDetailPopup', ViewLayerType.Window, { data, showWays: true });
  }
}

sampleArgs(ActExchangePassPopup, () => samplePass(EATYE.DuelBounty));
