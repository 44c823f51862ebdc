import { RiskModule } from '../../adventure/RiskModule';
import { RiskStageTable } from '../../adventure/RiskStageTable';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ConfigUtil } from '../../core/config/ConfigUtil';
import { CurrencyType } from '../../core/enums/CurrencyType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { BtnColor } from '../../data/BtnColor';
import { EntityType } from '../../data/EntityType';
import { FeatureId } from '../../data/FeatureId';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { RoleModule } from '../../player/RoleModule';
import { RoleModuleEventType } from '../../player/RoleModuleEventType';
import { VipPrivilegeTable } from '../../player/vip/vipTables';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { Gloamix } from '../../ui/widgets/Gloamix';
import { DrawUpdateType } from './DrawUpdateType';
import { DrawInfo } from './ExchangeMsg';
import { ExchangeProxy } from './ExchangeProxy';
import { LuckyDrawModule } from './LuckyDrawModule';

const MOST = 10;

/** Of so many draws after `used` others today. */
function priceOf(used: number, count: number) {
  const prices = Array.from({ length: count }, (_, i) => {
    return ConfigUtil.getBuyCost(FeatureId.LuckyDraw, used + i)?.costs?.entites.first();
  });
  const [first] = prices;
  return (
    first && { kind: first.kind, code: first.code, num: prices.reduce((sum, price) => sum + (price?.num ?? 0), 0) }
  );
}

/** 兑换铜钱: ingots become coins, with luck many times as many. A few draws a day are free. */
@RegisterClass('LuckyDrawPopup')
export class LuckyDrawPopup extends PopupView {
  private readonly icon = this.c('icon', GameSprite);
  private readonly itemNum = this.c('itemNum', GameLabel);
  private readonly leftCount = this.c('leftCount', GameLabel);
  private readonly freeBtn = this.c('freeBtn', ColorBtn);
  private readonly oneBtn = this.c('oneBtn', ColorCostBtn);
  private readonly tenBtn = this.c('tenBtn', ColorCostBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onShow(): void {
    const { Click } = TouchEventType;
    for (const type of [DrawUpdateType.InfoUpdated, DrawUpdateType.Drawn]) {
      this.listen(LuckyDrawModule.Ins, type, () => this.refresh());
    }
    this.listen(RoleModule.Ins, RoleModuleEventType.VipLevelChanged, () => this.refresh());
    this.listen(this.freeBtn, Click, () => ExchangeProxy.Ins.draw({ count: 1 }));
    this.listen(this.oneBtn, Click, () => this.buy(1));
    this.listen(this.tenBtn, Click, () => this.buy(this.tenCount));
    this.listen(this.closeBtn, Click, this.close);
    // the first answer may have been a refusal
    if (!LuckyDrawModule.Ins.info) ExchangeProxy.Ins.requestInfo();
  }

  /** Draws that can be paid for today. */
  private get limit(): number {
    return VipPrivilegeTable.get(RoleModule.Ins.vip.vipLevel)?.exchangeCount ?? 0;
  }

  private get used(): number {
    return LuckyDrawModule.Ins.info?.usedCount ?? 0;
  }

  /** Ten, or what is left of the day. */
  private get tenCount(): number {
    return Math.min(MOST, Math.max(1, this.limit - this.used));
  }

  override refresh(): void {
    const { used, limit, tenCount } = this;
    const { info } = LuckyDrawModule.Ins;
    const free = ConfigUtil.getConfig('luckyDrawFreeTimes') ?? 0;
    const freeLeft = info?.freeCount ?? free;
    this.leftCount.string = info ? `${freeLeft + limit - used}/${free + limit}` : '--';
    this.icon.source = EntityFactory.Ins.createByType(EntityType.Currency, CurrencyType.Gold)?.icon ?? '';
    this.itemNum.string = String(RiskStageTable.get(RiskModule.Ins.stageInfo?.stage ?? 1)?.goldValue ?? 0);
    // nothing can be drawn before the server has told what is left
    this.freeBtn.node.active = info !== undefined && freeLeft > 0;
    for (const { node } of [this.oneBtn, this.tenBtn]) node.active = !this.freeBtn.node.active;
    this.oneBtn.color = info ? BtnColor.YELLOW : BtnColor.GRAY;
    this.tenBtn.color = info ? BtnColor.PURPLE : BtnColor.GRAY;
    this.oneBtn.cost = priceOf(used, 1);
    this.tenBtn.cost = priceOf(used, tenCount);
    this.tenBtn.string = `兑换${tenCount}次`;
  }

  private buy(count: number): void {
    const price = priceOf(this.used, count);
    if (!LuckyDrawModule.Ins.info) Gloamix.Ins.askToWait();
    else if (this.used >= this.limit) toast.show('今日次数已用完');
    else if (price && EntityFactory.Ins.checkCost([[price.kind, price.code, price.num]], true)) {
      ExchangeProxy.Ins.draw({ count });
    }
  }
}

sampleArgs(LuckyDrawPopup, () => {
  LuckyDrawModule.Ins.updateInfo(ProtoCodec.create(DrawInfo, { usedCount: 1 }), DrawUpdateType.InfoUpdated);
  return undefined;
});
