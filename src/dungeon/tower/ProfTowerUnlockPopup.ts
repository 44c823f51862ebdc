import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ConfigTable } from '../../core/tables/ConfigTable';
import { FeatureId } from '../../data/FeatureId';
import { RichText } from '../../engine/components/RichText';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { PopupView } from '../../ui/view/PopupView';
import { UIMgr } from '../../ui/view/UIMgr';

/** The player has climbed high enough for the class towers. */
@RegisterClass('ProfTowerUnlockPopup')
export class ProfTowerUnlockPopup extends PopupView {
  private readonly tipsTxt = this.c('tipsTxt', RichText);
  private readonly openBtn = this.c('openBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.openBtn, TouchEventType.Click, () => {
      this.close();
      UIMgr.Ins.close('DemonTowerView');
      MainStateMgr.Ins.openOnTab(FeatureId.ChallengeTab, 'TowerEntryView', undefined, ViewLayerType.Screen);
    });
  }

  override refresh(): void {
    this.tipsTxt.string = ConfigTable.get('profTowerUnlockTip')?.param ?? '';
  }
}
