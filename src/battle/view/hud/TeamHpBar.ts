import { RegisterClass } from '../../../core/base/RegisterClass';
import { NumFormat } from '../../../core/text/NumFormat';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import type { ProgressBarEx } from '../../../ui/widgets/ProgressBarEx';
import type { BattleSideInfo } from '../../BattleSideInfo';
import { BattleSceneComponent } from '../scene/BattleSceneComponent';

/** Life and anger of all enemies together. */
@RegisterClass('TeamHpBar')
export class TeamHpBar extends BattleSceneComponent {
  @field hpBar?: ProgressBarEx;
  @field angerBar?: ProgressBarEx;
  @field hpLabel?: Label;

  override onSideInfo([, enemies]: readonly BattleSideInfo[]): void {
    if (!enemies) return;
    const { sumHp, maxHp, anger, angerMax } = enemies;
    follow(this.hpBar, sumHp, maxHp);
    follow(this.angerBar, anger, angerMax);
    if (this.hpLabel) this.hpLabel.string = `${NumFormat.formatNum(sumHp)} 血量`;
  }
}

function follow(bar: ProgressBarEx | undefined, value: number, most: number): void {
  if (!bar || (bar.curValue === value && bar.maxValue === most)) return;
  bar.maxValue = most;
  bar.curValue = value;
}
