import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { TimerMgr } from '../../../core/time/TimerMgr';
import { tween } from '../../../engine/tween';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { PopupView } from '../../../ui/view/PopupView';
import { sampleArgs } from '../../../ui/view/samples';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { QualifyingTierModel } from '../QualifyingTierModel';
import type { TierRow } from '../qualifyingTables';
import { incomeRises } from './incomeRises';
import type { QualifyingIncomeCompareItem } from './QualifyingIncomeCompareItem';
import { QualifyingTierBadge } from './QualifyingTierBadge';

/** Seconds: whatever the animation does, the player isn't kept longer. */
const LONGEST = 6;

/** A battle has changed the player's tier: the emblem becomes another one, and the income may rise with it. */
@RegisterClass('QualifyingTierChangePopup')
export class QualifyingTierChangePopup extends PopupView<{ from: number; to: number }> {
  override closeOnMaskTap = false;
  override maskAlpha = 0.92; // there may be another emblem behind it
  private readonly closeArea = this.c('closeArea', ScaleButton);
  private readonly badge = this.c('badge', QualifyingTierBadge);
  private readonly incomes = this.g('incomes');
  private readonly list = this.c('rises', LayoutListView<QualifyingIncomeCompareItem>);
  private readonly hint = this.g('hint');
  private isOver = false;

  override onOpen({ from }: this['args']): void {
    this.isOver = false;
    this.badge.level = from;
    this.incomes.active = this.hint.active = false;
  }

  protected override onShow(): void {
    this.listen(this.closeArea, TouchEventType.Click, () => this.isOver && this.close());
    const timer = TimerMgr.Ins.once(LONGEST, () => {
      this.isOver = true;
    });
    this.untilHidden(() => TimerMgr.Ins.remove(timer));
  }

  protected override onOpened(): void {
    const { from, to } = this.args;
    const [before, after] = [from, to].map(QualifyingTierModel.getTier);
    if (before && after && before.badgeAnim !== after.badgeAnim) {
      this.badge.playTierChange(from, to, () => this.finish(before, after));
      return;
    }
    this.badge.changeTo(to);
    this.finish(before, after);
  }

  private finish(before: TierRow | undefined, after: TierRow | undefined): void {
    const rises = before && after ? incomeRises(before, after) : [];
    if (!rises.length) {
      this.isOver = true;
      return;
    }
    this.list.items = rises;
    this.incomes.active = true;
    tween(this.incomes)
      .set({ opacity: 0 })
      .to(0.3, { opacity: 255 })
      .call(() => {
        this.isOver = this.hint.active = true;
      })
      .start();
  }
}

sampleArgs(QualifyingTierChangePopup, () => ({ from: 7, to: 8 }));
