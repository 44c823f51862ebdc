import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { EATYE } from '../../../data/EATYE';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import type { ActRewardRow } from '../../view/ActRewardStateItem';
import { ActTaskListView } from '../../view/ActTaskListView';
import type { ActArgs } from '../../view/ActWindow';
import { sampleAct } from '../../view/sampleAct';
import { samplePrices } from '../goods/sampleShop';
import { dueFreeGift, freeDaysLeft, freeGiftRows } from './freeGiftRows';
import type { FreeGiftClaim, FreeGiftData } from './freeGifts';
import { dailyGifts } from './sampleFreeGifts';

/** Each day a gift for everybody, and packs, which one of them makes free for a week. */
@RegisterClass('ActDailyFreeGiftView')
export class ActDailyFreeGiftView extends ActTaskListView {
  readonly freeBtn = this.c('freeBtn', ColorBtn);
  private readonly claimedMark = this.g('claimedMark');
  private readonly dueMark = this.g('dueMark');
  private readonly daysNode = this.g('freeDays');
  readonly daysLabel = this.c('freeDaysText', GameLabel);

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    const isDue = dueFreeGift(this.code) !== undefined;
    this.freeBtn.locked = !isDue;
    this.claimedMark.active = !isDue;
    this.dueMark.active = isDue;
  }

  protected override buildListData(): readonly ActRewardRow[] {
    const { freeDays = 0 } = (this.data as FreeGiftData | undefined) ?? {};
    this.daysNode.active = freeDays > 0;
    this.daysLabel.string = freeDays > 0 ? `剩余可领天数：${freeDaysLeft(this.code)}天` : '';
    return freeGiftRows(this.code, claim => this.actNotifyFirst<FreeGiftClaim>(claim));
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.freeBtn, TouchEventType.Click, () => {
      const gift = dueFreeGift(this.code);
      if (gift) this.actNotifyFirst<FreeGiftClaim>({ giftId: gift.g_id });
    });
  }
}

sampleArgs(ActDailyFreeGiftView, () => {
  samplePrices();
  return sampleAct(EATYE.Act366, dailyGifts, { giftMap: [3] } satisfies FreeGiftData);
});
