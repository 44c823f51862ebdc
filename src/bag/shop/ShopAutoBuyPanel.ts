import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { Toggle } from '../../engine/components/Toggle';
import { RoleModule } from '../../player/RoleModule';
import { SHOWN_PRIVILEGES, VipPrivilegeTable } from '../../player/vip/vipTables';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { NodePanel } from '../../ui/view/NodePanel';
import { UIMgr } from '../../ui/view/UIMgr';
import { ShopAutoBuyPopup } from './ShopAutoBuyPopup';
import { type Shop, ShopModule } from './ShopModule';
import { ShopType } from './ShopType';

/** The black market can buy by itself, for players of a high VIP level. */
@RegisterClass('ShopAutoBuyPanel')
export class ShopAutoBuyPanel extends NodePanel {
  private readonly autoBuy = this.c('autoBuy', Toggle);
  private readonly choiceBtn = this.c('choiceBtn', ColorBtn);

  protected override onShow(): void {
    this.listen(this.autoBuy.node, 'toggle', ({ isChecked }: Toggle) =>
      ShopModule.Ins.setAutoBuy(ShopType.BlackMarket, isChecked),
    );
    this.listen(this.choiceBtn, TouchEventType.Click, this.choose);
  }

  override refresh({ autoBuy }: Shop): void {
    this.autoBuy.isChecked = autoBuy?.enabled ?? false;
    this.autoBuy.node.active = mayAutoBuy();
    this.choiceBtn.isGrey = !mayAutoBuy();
  }

  private choose(): void {
    if (mayAutoBuy()) UIMgr.Ins.open(ShopAutoBuyPopup, ViewLayerType.Window, { shopType: ShopType.BlackMarket });
    else toast.show(`VIP等级${levelNeeded()}可解锁`);
  }
}

export function mayAutoBuy(): boolean {
  return (VipPrivilegeTable.get(RoleModule.Ins.getVipLevel())?.vipFeature ?? 0) > 0;
}

/** 0 when no level allows it. */
function levelNeeded(): number {
  const rows = VipPrivilegeTable.store.getValues().toArray();
  const level = RoleModule.Ins.getVipLevel();
  const allowing = rows.find(row => row.vipLevel !== SHOWN_PRIVILEGES && row.vipLevel > level && row.vipFeature > 0);
  return allowing?.vipLevel ?? 0;
}
