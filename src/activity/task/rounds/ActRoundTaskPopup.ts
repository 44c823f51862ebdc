import { RegisterClass } from '../../../core/base/RegisterClass';
import { listOf } from '../../../core/base/readJson';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { EATYE } from '../../../data/EATYE';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { IconClickType } from '../../../net/entity/IconClickType';
import type { ItemEntity } from '../../../net/entity/ItemEntity';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { ActRoundListPanel } from '../../view/ActRoundListPanel';
import type { ActArgs } from '../../view/ActWindow';
import { ActRoundPreviewPopup } from './ActRoundPreviewPopup';
import { RoundTaskWindow } from './RoundTaskWindow';
import { nextRound, type Owned } from './roundTasks';
import { sampleTaskAct } from './sampleTaskAct';

/** Tasks in rounds, with a look at what they bring and at the next round. */
@RegisterClass('ActRoundTaskPopup')
export class ActRoundTaskPopup extends RoundTaskWindow(ActRoundListPanel) {
  readonly itemBtn = this.c('itemBtn', ColorBtn);
  readonly previewBtn = this.c('previewBtn', ColorBtn);

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.itemBtn.node.active = Boolean(this.config?.[2]);
    this.itemBtn.setIcon(this.prize?.icon ?? '');
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.itemBtn, TouchEventType.Click, () => this.prize?.showTip(IconClickType.Detial));
    this.listen(this.previewBtn, TouchEventType.Click, this.preview);
  }

  private get prize(): ItemEntity | undefined {
    const [thing] = listOf(this.config?.[3] as readonly Owned[]);
    return thing && EntityFactory.Ins.create({ kind: thing[0], code: thing[1] });
  }

  private preview(): void {
    const { config, progressData } = this;
    if (!config || !progressData) return;
    const list = nextRound(config, progressData);
    if (list.length) UIMgr.Ins.open(ActRoundPreviewPopup, ViewLayerType.Window, { list });
    else toast.show('已是最后一轮');
  }
}

sampleArgs(ActRoundTaskPopup, () => sampleTaskAct(EATYE.Act42));
