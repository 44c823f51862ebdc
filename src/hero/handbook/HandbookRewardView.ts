import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { HeroModule } from '../HeroModule';
import { sampleHeroes } from '../sampleHeroes';
import type { HandbookRewardItem, RewardStep } from './HandbookRewardItem';
import { StarExpRewardTable } from './StarExpRewardTable';

/** Steps that stay in sight above the player's own. */
const AHEAD = 2;
/** Seconds. */
const SCROLL_TIME = 1;

/** All rewards for points in the handbook, as a way that leads up. */
@RegisterClass('HandbookRewardView')
export class HandbookRewardView extends PopupView {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly okBtn = this.c('okBtn', ColorBtn);
  private readonly points = this.c('points', GameLabel);
  private readonly steps = this.c('steps', ScrollListView<HandbookRewardItem>);

  protected override onShow(): void {
    for (const button of [this.closeBtn, this.okBtn]) this.listen(button, TouchEventType.Click, this.close);
  }

  override refresh(): void {
    this.points.string = String(HeroModule.Ins.starExp);
    this.steps.updateItems(rewardSteps());
  }

  override onOpen(): void {
    const steps = rewardSteps();
    this.steps.items = steps;
    const place = steps.findIndex(({ starExp }) => starExp !== undefined);
    this.steps.scrollToIndex(Math.max(0, place - AHEAD), SCROLL_TIME);
  }
}

/** The highest first. */
function rewardSteps(): RewardStep[] {
  const heroes = HeroModule.Ins;
  const { starExp } = heroes;
  const rows = StarExpRewardTable.store.getValues().toArray();
  const present = rows.find(({ id }) => id > starExp) ?? rows.at(-1);
  const steps = rows.map((row, i): RewardStep => {
    const { id, rewards } = row;
    const before = rows[i - 1]?.id ?? 0;
    const progress = Math.min(1, Math.max(0, (starExp - before) / (id - before)));
    const isClaimed = heroes.isStarRewardClaimed(id);
    return { id, rewards, isClaimed, progress, starExp: row === present ? starExp : undefined };
  });
  return steps.reverse();
}

sampleArgs(HandbookRewardView, () => void sampleHeroes());
