/*
 * Lists the rewards of the chapters and opens at the player's own progress. Each refresh works the
 * rows out again from config and data through chapterRewards.
 */
import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { EATYE } from '../../../data/EATYE';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { sampleArgs } from '../../../ui/view/samples';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActPopup } from '../../view/BaseActPopup';
import { sampleAct } from '../../view/sampleAct';
import type { ChapterRewardRow } from './ChapterRewardRow';
import { type ChapterConfig, type ChapterData, chapterRewards, chaptersDone } from './chapters';
import { sampleChapterData, sampleChapters } from './sampleChapters';

/** What waits at the ends of the chapters. */
@RegisterClass('ChapterRewardPopup')
export class ChapterRewardPopup extends BaseActPopup<ChapterConfig, ChapterData> {
  private readonly list = this.c('list', ScrollListView<ChapterRewardRow>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override onOpen(args: ActArgs): void {
    super.onOpen(args);
    // The list needs its rows before it can scroll, so they are filled in first.
    this.refresh();
    // With 3 chapters done, this goes to index 3, the fourth row. Without data, an empty object
    // stands in.
    this.list.scrollToIndex(chaptersDone(this.data ?? {}));
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    const { info, data } = this;
    // While config or data is missing, the list is simply empty.
    this.list.updateItems(info?.config && data ? chapterRewards(info.config, data) : []);
  }
}

sampleArgs(ChapterRewardPopup, () => sampleAct(EATYE.Act348, sampleChapters, sampleChapterData));
