import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ResPath } from '../../core/res/ResPath';
import { TimeMgr } from '../../core/time/TimeMgr';
import { ProgressBar } from '../../engine/components/ProgressBar';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { NodePanel } from '../../ui/view/NodePanel';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { duringSeason } from './duringSeason';
import { QualifyingModule } from './QualifyingModule';
import { QualifyingProxy } from './QualifyingProxy';
import { hourly, type Income } from './seasonWarRules';

/** The longer it gathers, the finer the chest. */
const chests = ['brown', 'green', 'blue', 'gold'];

function chestOf({ periods, seconds, isFull }: Income): string {
  if (isFull || seconds >= 3600) return chests[3]!;
  if (seconds >= 1200) return chests[2]!;
  return chests[periods ? 1 : 0]!;
}

/** The income that waits for the player; nothing is there in a tier without one. */
@RegisterClass('IncomePanel')
export class IncomePanel extends NodePanel {
  private readonly chest = this.c('incomeChest', SpinePlayer);
  private readonly icon = this.c('incomeIcon', GameSprite);
  private readonly rate = this.c('incomeRate', GameLabel);
  private readonly bar = this.c('incomeBar', ProgressBar);
  private readonly time = this.c('value', GameLabel);
  private readonly full = this.g('incomeFull');
  private readonly claimBtn = this.c('incomeBtn', ColorBtn);

  protected override onShow(): void {
    this.listen(this.claimBtn, TouchEventType.Click, () => duringSeason(() => QualifyingProxy.Ins.sendClaimIncome()));
    this.everySecond(() => this.refresh());
  }

  override refresh(): void {
    const { tier, income } = QualifyingModule.Ins;
    this.root!.active = income !== undefined;
    if (!tier || !income) return;
    const first = tier.incomeReward?.entites.first();
    this.icon.source = first?.icon ?? '';
    this.rate.string = `${hourly(first?.num ?? 0, tier)}/小时`;
    this.time.string = TimeMgr.Ins.formatHMS(income.seconds);
    this.bar.progress = income.seconds / tier.incomeCap;
    this.full.active = income.isFull;
    this.chest.source = ResPath.spinePath(`chest_${chestOf(income)}`);
    this.chest.play('daiji', true);
  }
}
