import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { EATYE } from '../../../data/EATYE';
import { ProgressBar } from '../../../engine/components/ProgressBar';
import { SDKMgr } from '../../../platform/SDKMgr';
import { RoleModule } from '../../../player/RoleModule';
import { RoleModuleEventType } from '../../../player/RoleModuleEventType';
import { RechargeModule } from '../../../player/recharge/RechargeModule';
import { nextVipText } from '../../../player/vip/nextVipText';
import type { VipLevelItem } from '../../../player/vip/VipLevelItem';
import { VipPrivilegeList } from '../../../player/vip/VipPrivilegeList';
import { VipLevelTable } from '../../../player/vip/vipTables';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActView } from '../../view/BaseActView';
import { sampleAct } from '../../view/sampleAct';
import { giftLevel, shownLevels } from './vipLevels';

/** What each VIP level brings, and its gift. */
@RegisterClass('ActVipView')
export class ActVipView extends BaseActView {
  private readonly title = this.c('title', GameSprite);
  private readonly level = this.c('level', GameLabel);
  private readonly gp_tips = this.g('gp_tips');
  readonly lb_1 = this.c('lb_1', GameLabel);
  private readonly exp = this.c('exp', ProgressBar);
  readonly expText = this.c('value', GameLabel);
  readonly scl_vip = this.c('scl_vip', ScrollListView<VipLevelItem>);
  readonly page = this.c('page', VipPrivilegeList);
  private readonly rechargeBtn = this.c('rechargeBtn', ColorBtn);
  private shownLevel = 0;
  /** The player has tapped it. */
  private chosenLevel?: number;

  /** It begins with a gift that is left. */
  override onOpen(args: ActArgs): void {
    super.onOpen(args);
    this.chosenLevel = undefined;
    this.shownLevel = giftLevel() ?? RoleModule.Ins.vip.vipLevel;
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.setTitleImage(this.title);
    this.showHead();
    this.showLevels();
    if (args) this.scl_vip.scrollToIndex(this.shownLevel, 1);
  }

  protected override onInit(): void {
    this.scl_vip.addClickHandler((_, level) => this.choose(level), this);
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.rechargeBtn, TouchEventType.Click, () => RechargeModule.Ins.openRecharge());
    this.listen(RoleModule.Ins, RoleModuleEventType.VipChanged, () => {
      this.shownLevel = this.chosenLevel ?? RoleModule.Ins.vip.vipLevel;
      this.refresh();
    });
  }

  private choose(level: number): void {
    this.chosenLevel = this.shownLevel = level;
    this.showLevels();
  }

  private showHead(): void {
    const { vipLevel, exp } = RoleModule.Ins.vip;
    const need = VipLevelTable.get(vipLevel + 1)?.exp ?? exp;
    this.level.string = `VIP${vipLevel}`;
    this.lb_1.string = nextVipText();
    this.exp.progress = need ? exp / need : 1;
    this.expText.string = `${exp}/${need}`;
    this.gp_tips.active = SDKMgr.Ins.currencyText === '元'; // elsewhere a yuan's worth means nothing
  }

  private showLevels(): void {
    const { vipLevel, vipGifts } = RoleModule.Ins.vip;
    this.scl_vip.updateItems(
      shownLevels().map(level => ({
        level,
        curLevel: vipLevel,
        selected: level === this.shownLevel,
        buyInfo: vipGifts[level],
      })),
    );
    this.page.data = { level: this.shownLevel };
  }
}

sampleArgs(ActVipView, () => {
  Object.assign(RoleModule.Ins.vip, { vipLevel: 3, exp: 1250, vipGifts: { 0: 1, 1: 1 } });
  return sampleAct(EATYE.Act94, {}, {});
});
