import { RegisterClass } from '../../core/base/RegisterClass';
import { ConfigUtil } from '../../core/config/ConfigUtil';
import { TouchEventType } from '../../core/events/TouchEventType';
import { TimeMgr } from '../../core/time/TimeMgr';
import { FeatureId } from '../../data/FeatureId';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { NodePanel } from '../../ui/view/NodePanel';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { askRefresh } from './askRefresh';
import type { Shop } from './ShopModule';
import { shopFeatures } from './shopFeatures';

const FREE = '免费刷新';

/** Other goods come for a price, and each midnight once for nothing. */
@RegisterClass('ShopRefreshPanel')
export class ShopRefreshPanel extends NodePanel {
  private readonly refreshBtn = this.c('refreshBtn', ColorCostBtn);
  private readonly lb_caption = this.c('lb_caption', GameLabel);
  private readonly lb_time = this.c('lb_time', GameLabel);
  private shop?: Shop;
  /** Of the day on which the shop was like this, zoned. */
  private midnight = 0;

  protected override onShow(): void {
    this.listen(this.refreshBtn, TouchEventType.Click, () => this.shop && askRefresh(this.shop));
    this.everySecond(() => this.showTime());
  }

  override refresh(shop: Shop): void {
    this.shop = shop;
    this.midnight = TimeMgr.Ins.nextMidnight(TimeMgr.Ins.serverTime(false));
    const isFree = shop.freeRefresh > 0;
    const feature = shopFeatures[shop.kind] ?? FeatureId.BlackMarket;
    const price = isFree ? undefined : ConfigUtil.getBuyCost(feature, shop.refreshCount)?.costs?.entites.first();
    this.refreshBtn.string = isFree ? FREE : '刷新';
    this.refreshBtn.cost = price && { kind: price.kind, code: price.code, num: price.num };
    this.showTime();
  }

  private showTime(): void {
    const left = this.shop?.freeRefresh ? 0 : this.midnight - TimeMgr.Ins.serverTime(false);
    this.lb_caption.string = left > 0 ? '刷新时间' : FREE;
    this.lb_time.string = TimeMgr.Ins.formatHMS(Math.max(0, left));
    this.lb_time.node.active = left > 0;
  }
}
