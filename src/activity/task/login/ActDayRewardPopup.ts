import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { BtnColor } from '../../../data/BtnColor';
import { EATYE } from '../../../data/EATYE';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import type { ActAnswer, ActRequest } from '../../ActActions';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActPopup } from '../../view/BaseActPopup';
import { sampleAct } from '../../view/sampleAct';
import type { ActLoginDayItem } from './ActLoginDayItem';
import { dayRows, isDayDue } from './DayRewardAct';
import type { DayClaim, DayData } from './dayRewards';
import { sampleDays } from './sampleRewards';

/** Rewards for the first seven days on which the player logs in. */
@RegisterClass('ActDayRewardPopup')
export class ActDayRewardPopup extends BaseActPopup {
  readonly list = this.c('list', LayoutListView<ActLoginDayItem>);
  readonly getBtn = this.c('getBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.list.items = dayRows(this.code);
    this.getBtn.color = isDayDue(this.code) ? BtnColor.GREEN : BtnColor.GRAY;
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.getBtn, TouchEventType.Click, this.claim);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  private claim(): void {
    if (isDayDue(this.code)) this.act<DayClaim>({ code: 0 });
    else toast.show('没有可领取奖励');
  }

  /** It makes room for the rewards. */
  override onActionResult(request: ActRequest, answer: ActAnswer): void {
    super.onActionResult(request, answer);
    if (UIMgr.Ins.isOpen('RewardPopup')) this.close();
  }
}

sampleArgs(ActDayRewardPopup, () => {
  const tasks = sampleDays.map(([code], i) => ({ code, key: 3, received: i < 2 }));
  return sampleAct(EATYE.Act12, [0, sampleDays], { tasks } satisfies DayData);
});
