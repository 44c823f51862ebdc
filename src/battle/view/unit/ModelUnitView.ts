/*
 * Draws a unit of which only the model matters, with no head bar, buff effects or death. An update
 * clears the flags of `ALL` together and sets place, depth, model and scale anew, whichever flag
 * was raised. While the view is silent its node is transparent and the latest action waits.
 */
import { RegisterClass } from '../../../core/base/RegisterClass';
import { EffectDepthType } from '../../../core/enums/EffectDepthType';
import { field } from '../../../engine/fields';
import type { SpineModelComponent } from '../../../ui/common/model/SpineModelComponent';
import type { BattleUnitInfo } from '../../BattleUnitInfo';
import { ViewUpdateFlag } from '../../BattleViewEnum';
import { MODEL_SCALE, modelAction } from './modelAction';
import { UnitView } from './UnitView';

/** Only a model in its place, such as a team's companion: it acts, but nobody hits it. */
@RegisterClass('ModelUnitView')
export class ModelUnitView extends UnitView {
  @field model?: SpineModelComponent;
  /** What it does as soon as somebody watches. */
  private pendingAction = '';

  protected override applyUpdate(info: BattleUnitInfo): void {
    const { pos, facing, modelPath, modelScale, scale } = info;
    info.updateFlags &= ~ViewUpdateFlag.ALL;
    this.node.setPosition(pos.x, pos.y);
    // The same rule as in HeroUnitView, so both kinds can be ordered together: y 80 gives 920 and
    // covers y 120 with 880.
    this.node.zIndex = 1000 - Math.round(pos.y);
    this.showOrHide();
    if (!this.model) return;
    this.model.source = modelPath;
    this.model.scale = modelScale * scale * MODEL_SCALE;
    this.model.isFlipX = facing === EffectDepthType.Back;
  }

  protected showOrHide(): void {
    this.node.opacity = this.getData()?.visible && !this.silent ? 255 : 0;
  }

  override tigger(action: string, speed = 1, _force = false, mix = 0): void {
    const name = modelAction(action);
    // A later action replaces the waiting one. Its speed and mix are not kept, so it plays at the
    // stage's speed.
    if (this.silent) this.pendingAction = name;
    else this.model?.playActionOnce(name, undefined, true, this.speed * speed, mix);
  }

  protected override onSilentChanged(): void {
    // `silent` has already changed here, so `tigger` plays at once instead of storing the name
    // again.
    if (!this.silent && this.pendingAction) this.tigger(this.pendingAction);
    this.pendingAction = '';
    this.showOrHide();
  }

  protected override onSpeedChanged(): void {
    if (this.model) this.model.timeScale = this.speed;
  }

  override play(): void {
    this.onSpeedChanged();
  }

  override pause(): void {
    if (this.model) this.model.timeScale = 0;
  }
}
