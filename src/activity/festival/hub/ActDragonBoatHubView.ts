import { RegisterClass } from '../../../core/base/RegisterClass';
import { listOf } from '../../../core/base/readJson';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { EATYE } from '../../../data/EATYE';
import { RedDotKey } from '../../../data/RedDotKey';
import { dotWhileShown } from '../../../ui/common/reddot/dotWhileShown';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { FestivalHub } from './FestivalHub';
import { sampleHub } from './sampleHub';

/** 粽香佳节 */
@RegisterClass('ActDragonBoatHubView')
export class ActDragonBoatHubView extends FestivalHub {
  override code: number = EATYE.Act2019;
  private readonly tabsBtn = this.c('tabsBtn', ScaleButton);

  protected override onShow(): void {
    super.onShow();
    dotWhileShown(this, RedDotKey.DragonBoatGames, this.tabsBtn.node, { x: 46, y: 50 });
    this.listen(this.tabsBtn, TouchEventType.Click, () =>
      UIMgr.Ins.open('ActDragonBoatTabPopup', ViewLayerType.Window, { codeArr: [EATYE.Act1361, EATYE.Act3338] }),
    );
  }

  protected override collect(): void {
    if (listOf(this.data?.rewards).length) super.collect();
    else toast.show('当前无粽子奖励');
  }
}

sampleArgs(ActDragonBoatHubView, () => sampleHub(EATYE.Act2019));
