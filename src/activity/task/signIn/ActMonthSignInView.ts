import { RegisterClass } from '../../../core/base/RegisterClass';
import { toast } from '../../../core/open/toast';
import { dateOf } from '../../../core/time/calendar';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { whenConfirmed } from '../../../ui/common/dialog/whenConfirmed';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { askWhenSettled } from '../../../ui/view/askWhenSettled';
import { sampleArgs } from '../../../ui/view/samples';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ActModule } from '../../ActModule';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActView } from '../../view/BaseActView';
import { sampleAct } from '../../view/sampleAct';
import { monthRows } from './MonthSignInAct';
import type { MonthConfig, MonthData } from './monthSignIn';
import type { SignInDayItem } from './SignInDayItem';
import { sampleMonths } from './sampleSignIns';

/** A reward for each day of the month. Missed days can be made up for a price. */
@RegisterClass('ActMonthSignInView')
export class ActMonthSignInView extends BaseActView<MonthConfig, MonthData> {
  private readonly title = this.c('title', GameSprite);
  readonly list = this.c('list', ScrollListView<SignInDayItem>);

  override onOpen(args: ActArgs): void {
    super.onOpen(args);
    this.scrollToNext();
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.list.node, 'size-changed', this.scrollToNext);
  }

  private scrollToNext(): void {
    this.list.scrollToIndex(this.data?.signedDays ?? 0);
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.setTitleImage(this.title);
    const rows = monthRows(this.code).map(row => {
      return { ...row, onTap: row.status === GoodsState.UNFINISHED ? undefined : () => this.onDayClick(row.day) };
    });
    this.list.updateItems(rows);
  }

  /** The day may have been signed since. */
  private onDayClick(day: number): void {
    askWhenSettled(() => {
      const status = monthRows(this.code)[day - 1]?.status;
      if (status === GoodsState.CANGET) this.sign();
      else if (status === GoodsState.CANBUY) this.makeUp();
      else toast.show('已签到');
    });
  }

  private makeUp(): void {
    const cost = this.info?.config?.[1] ?? [];
    if (!EntityFactory.Ins.checkCost(cost, true)) return;
    whenConfirmed({ cost, actionText: '补签', cb: true, source: 'ActMonthSignInView' }, () => this.sign());
  }

  /** The server knows whether it is today's sign or one that is made up. */
  private sign(): void {
    ActModule.Ins.doActionNotifyFirst({ code: this.code }, { window: this });
  }
}

sampleArgs(ActMonthSignInView, () => {
  const { day } = dateOf(TimeMgr.Ins.serverTime(false));
  return sampleAct(EATYE.Act333, sampleMonths, { count: 1, signedDays: Math.ceil(day / 2) } satisfies MonthData);
});
