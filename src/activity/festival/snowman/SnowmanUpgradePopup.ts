import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { EATYE } from '../../../data/EATYE';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { sampleArgs } from '../../../ui/view/samples';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActPopup } from '../../view/BaseActPopup';
import { sampleAct } from '../../view/sampleAct';
import type { SnowmanUpgradeItem } from './SnowmanUpgradeItem';
import { sampleSnowmen, sampleSnowmenData } from './sampleSnowmen';
import { levelIn, type SnowmanConfig, type SnowmanData } from './snowmen';

/** What merges bring on the player's field. */
@RegisterClass('SnowmanUpgradePopup')
export class SnowmanUpgradePopup extends BaseActPopup<SnowmanConfig, SnowmanData> {
  readonly list = this.c('list', ScrollListView<SnowmanUpgradeItem>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    const [, upgrades = []] = levelIn(this.info?.config, this.data?.fieldLevel) ?? [];
    this.list.updateItems(upgrades.map((upgrade, index) => ({ upgrade, index })));
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }
}

sampleArgs(SnowmanUpgradePopup, () => sampleAct(EATYE.Act249, sampleSnowmen, sampleSnowmenData));
