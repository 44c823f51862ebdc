import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { FeatureId } from '../../data/FeatureId';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { HelpPopup } from '../../ui/common/help/HelpPopup';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { FishingModule } from '../FishingModule';
import type { PrefixNumLabel } from '../PrefixNumLabel';
import { sampleFishing } from '../sampleFishing';
import { attrRows, totalOf } from './tackleAttrs';

/** 总属性: what all tackle gives together. */
@RegisterClass('FishingAttrPopup')
export class FishingAttrPopup extends PopupView {
  private readonly attrs = this.c('attrs', LayoutListView<PrefixNumLabel>);
  private readonly helpBtn = this.c('helpBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.helpBtn, TouchEventType.Click, () => {
      UIMgr.Ins.open(HelpPopup, ViewLayerType.Tooltip, { helpId: FeatureId.FishingTackle });
    });
  }

  override refresh(): void {
    const rows = attrRows(totalOf(FishingModule.Ins.tackle.pieces));
    this.attrs.items = rows.map((row, i) => ({ ...row, stripe: i % 4 < 2 }));
  }
}

sampleArgs(FishingAttrPopup, () => void sampleFishing());
