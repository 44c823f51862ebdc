import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { NumFormat } from '../../../core/text/NumFormat';
import { BattleCamp } from '../../../data/BattleEnum';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import type { GameSprite } from '../../../ui/widgets/GameSprite';
import type { BattleSideInfo } from '../../BattleSideInfo';
import { formatHp } from '../../formatHp';
import { BattleResPath } from '../BattleResPath';

/** One side at the top of the screen: who it is, its life and its power. */
@RegisterClass('BattlePowerLabel')
export class BattlePowerLabel extends BaseComponent {
  @field nameLabel?: Label;
  @field icon?: GameSprite;
  /** Lets as much of the life bar show as is left. */
  @field mask?: Node;
  /** Of the mask at full life. */
  @field hpWidth = 0;
  @field hpLabel?: Label;
  @field powerLabel?: Label;
  /** Behind the power. */
  @field powerBg?: Node;
  @field flag?: GameSprite;

  setData({ name, avatar, camp, sumHp, maxHp, power }: BattleSideInfo): void {
    if (this.icon) this.icon.source = avatar;
    if (this.nameLabel) this.nameLabel.string = name;
    if (this.mask) this.mask.width = maxHp > 0 ? (this.hpWidth * sumHp) / maxHp : 0;
    if (this.hpLabel) this.hpLabel.string = formatHp(sumHp);
    if (this.powerBg) this.powerBg.active = power > 0;
    if (this.powerLabel) this.powerLabel.string = power > 0 ? `战力：${NumFormat.formatNum(power)}` : '';
    if (this.flag)
      this.flag.source = BattleResPath.ui(camp === BattleCamp.Attacker ? 'fight_sign_ours' : 'fight_sign_theirs');
  }
}
