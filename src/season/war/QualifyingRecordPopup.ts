import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { QualifyingModule } from './QualifyingModule';
import type { QualifyingRecordItem } from './QualifyingRecordItem';
import { sampleWar } from './sampleWar';

/** The player's battles of the season, the latest first. */
@RegisterClass('QualifyingRecordPopup')
export class QualifyingRecordPopup extends PopupView {
  private readonly list = this.c('records', ScrollListView<QualifyingRecordItem>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  override refresh(): void {
    const records = QualifyingModule.Ins.info?.records ?? [];
    this.list.updateItems([...records].sort((a, b) => b.battleTime - a.battleTime));
  }
}

sampleArgs(QualifyingRecordPopup, () => void sampleWar());
