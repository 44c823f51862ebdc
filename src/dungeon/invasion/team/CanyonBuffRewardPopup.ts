import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { PopupView } from '../../../ui/view/PopupView';
import { sampleArgs } from '../../../ui/view/samples';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { sampleCanyon } from '../sampleCanyon';
import type { CanyonBuffItem } from './CanyonBuffItem';
import { fillTalents } from './fillTalents';

/** The player has taken all talents that were offered: these are the team's now. */
@RegisterClass('CanyonBuffRewardPopup')
export class CanyonBuffRewardPopup extends PopupView {
  private readonly title = this.c('title', SpinePlayer);
  private readonly talents = this.c('talents', ScrollListView<CanyonBuffItem>);
  private readonly confirmBtn = this.c('confirmBtn', ColorBtn);

  override onOpen(): void {
    this.title.playIntro('gxhd_1', 'gxhd_2');
  }

  override refresh(): void {
    fillTalents(this.talents);
  }

  protected override onShow(): void {
    this.listen(this.confirmBtn, TouchEventType.Click, () => this.close(true));
  }
}

sampleArgs(CanyonBuffRewardPopup, () => void sampleCanyon());
