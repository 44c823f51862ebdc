import { RegisterClass } from '../../core/base/RegisterClass';
import { CurrencyType } from '../../core/enums/CurrencyType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { EntityType } from '../../data/EntityType';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { CostList } from '../../ui/common/cost/CostList';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { FishingModule } from '../FishingModule';
import { FishingModuleEventType } from '../FishingModuleEventType';
import { FishingProxy } from '../FishingProxy';
import { EssenceGearTable } from '../fishingTables';
import type { GearLevelRowItem } from '../gear/GearLevelRowItem';
import { roomRows } from '../gear/levelRows';
import { SoulJarComponent } from '../gear/SoulJarComponent';
import { sampleFishing } from '../sampleFishing';

/** The player's soul jar gets room for more spirits. */
@RegisterClass('SoulJarUpgradePopup')
export class SoulJarUpgradePopup extends PopupView {
  private readonly jar = this.c('jarWater', SoulJarComponent);
  private readonly held = this.c('held', CostList);
  private readonly levels = this.c('levels', LayoutListView<GearLevelRowItem>);
  private readonly upBtn = this.c('upBtn', ColorCostBtn);
  private readonly closeBtn = this.c('closeBtn', ScaleButton);

  protected override onShow(): void {
    this.listen(FishingModule.Ins, FishingModuleEventType.InfoChanged, this.refresh);
    this.listen(this.upBtn, TouchEventType.Click, this.levelUp);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  private get row() {
    return EssenceGearTable.get(FishingModule.Ins.info?.level ?? 1);
  }

  override refresh(): void {
    const { row } = this;
    this.jar.data = FishingModule.Ins.spirits;
    this.held.setData({ data: [[EntityType.Currency, CurrencyType.FishingCoin, true]] });
    this.levels.items = roomRows(row?.level ?? 1, '只');
    const [price] = row?.nextLevel ? (row.cost?.entites.toArray() ?? []) : [];
    this.upBtn.cost = price && { kind: price.kind, code: price.code, num: price.num };
  }

  private levelUp(): void {
    if (this.row?.nextLevel) FishingProxy.Ins.upLevel();
    else toast.show('封魂罐已升至最高级');
  }
}

sampleArgs(SoulJarUpgradePopup, () => void sampleFishing());
