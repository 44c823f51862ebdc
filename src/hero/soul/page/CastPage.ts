/*
 * Gives the pages of the forge their shared fields, which are looked up by node name and so must
 * match the names in the prefab. The effects are put together in onInit, and a subclass adds which
 * help its button opens.
 */
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import type { FeatureId } from '../../../data/FeatureId';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { CostList } from '../../../ui/common/cost/CostList';
import { HelpPopup } from '../../../ui/common/help/HelpPopup';
import { UIMgr } from '../../../ui/view/UIMgr';
import { View } from '../../../ui/view/View';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { ELEMENTS } from '../SoulCastState';
import { CastEffects } from './CastEffects';
import { ElementSeat } from './ElementSeat';

/** Base of the pages of the forge. Their prefab is a `castPage`. */
export abstract class CastPage extends View {
  override fitToSafeArea = false;
  override blockInput = false;
  protected readonly lbTitle = this.c('lbTitle', GameLabel);
  protected readonly costs = this.c('costs', CostList);
  protected readonly seats = ELEMENTS.map((_, i) => this.c(`element${i}`, ElementSeat));
  protected readonly switchBtn = this.c('switchBtn', ColorBtn);
  private readonly helpBtn = this.c('helpBtn', ColorBtn);
  /**
   * The order counts: CastEffects takes these by position as gather, step and breakthrough, so
   * "strike" is what plays for a plain step.
   */
  private readonly players = ['gather', 'strike', 'breakthrough'].map(name => this.c(name, SpinePlayer));
  protected effects!: CastEffects;
  /** In `HelpTable`. */
  protected abstract readonly help: FeatureId;

  protected override onInit(): void {
    this.effects = new CastEffects(this.players, this.g('curtain'));
  }

  protected override onShow(): void {
    this.listen(this.helpBtn, TouchEventType.Click, () => {
      UIMgr.Ins.open(HelpPopup, ViewLayerType.Tooltip, { helpId: this.help });
    });
    // A page hidden in the middle of an effect drops the completion listeners and the curtain,
    // which play() lowers only at its very end.
    this.untilHidden(() => this.effects.stop());
  }
}
