import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { ProtoCodec } from '../../../net/message/ProtoCodec';
import type { HeroAttrItemComponent } from '../../../ui/common/attr/HeroAttrItemComponent';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { PopupView } from '../../../ui/view/PopupView';
import { sampleArgs } from '../../../ui/view/samples';
import { AdvInspireTable } from '../AdvInspireTable';
import { AdvModule } from '../AdvModule';
import { InspireInfo } from '../AdvMsg';
import { inspireValues } from './inspireRows';

/** What the player's team has on the last level. */
@RegisterClass('InspireMaxView')
export class InspireMaxView extends PopupView {
  private readonly rows = this.c('rows', LayoutListView<HeroAttrItemComponent>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  override refresh(): void {
    const { inspireLevel: level } = AdvModule.Ins;
    const rows = [{ nameText: '激励等级:', valueText: String(level) }, ...inspireValues(level)];
    this.rows.items = rows.map((row, i) => ({ ...row, stripe: i % 2 === 0 }));
  }
}

sampleArgs(InspireMaxView, () => {
  AdvModule.Ins.setInspireInfo(ProtoCodec.create(InspireInfo, { level: AdvInspireTable.store.length }));
  return undefined;
});
