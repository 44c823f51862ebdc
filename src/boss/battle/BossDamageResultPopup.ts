import { RegisterClass } from '../../core/base/RegisterClass';
import { NumFormat } from '../../core/text/NumFormat';
import type { FeatureId } from '../../data/FeatureId';
import { HeroSpine } from '../../hero/model/HeroSpine';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { bossEventOf } from '../bossEvents';
import { sampleBosses } from '../sampleBosses';

/** Whose boss. */
export interface BossResultArgs {
  module: FeatureId;
}

/** The player has beaten their record. After it come the boxes. */
@RegisterClass('BossDamageResultPopup')
export class BossDamageResultPopup extends PopupView<BossResultArgs> {
  private readonly model = this.c('model', HeroSpine);
  private readonly damage = this.c('damage', GameLabel);
  private readonly closeArea = this.g('closeArea');

  protected override onShow(): void {
    this.listen(this.closeArea, 'touch-end', this.close);
  }

  override refresh(): void {
    const { bossCode, bestDamage } = bossEventOf(this.args.module);
    this.model.node.active = bossCode > 0;
    this.model.code = bossCode;
    this.damage.string = NumFormat.formatNum(bestDamage);
  }

  protected override onClose(): void {
    const event = bossEventOf(this.args.module);
    if (event.battleUuid) event.showResult(false);
  }
}

sampleArgs(BossDamageResultPopup, () => sampleBosses());
