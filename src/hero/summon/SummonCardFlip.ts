import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import { Quality } from '../../data/Quality';
import { field } from '../../engine/fields';
import { stopTweens, tween } from '../../engine/tween';
import type { EntityRecord } from '../../net/entity/ItemEntity';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import type { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { SummonModule } from './SummonModule';
import { SummonModuleEventType } from './SummonModuleEventType';

interface Card {
  vo: EntityRecord;
  /** How many others turn before it. Without it the card lies open from the beginning. */
  turn?: number;
}

/** Seconds in which a card turns. */
const FLIP_TIME = 0.2;
const GLOW = ResPath.spinePath('reward_glow');

/** A card with something that was drawn. When it has turned it tells `SummonModuleEventType.CardRevealed`. */
@RegisterClass('SummonCardFlip')
export class SummonCardFlip extends BaseComponent {
  @field icon!: ItemIcon;
  /** Shines behind splendid things. */
  @field glow!: SpinePlayer;
  private _data?: Card;

  get data(): Card | undefined {
    return this._data;
  }

  set data(card: Card | undefined) {
    this._data = card;
    this.icon.showNum = (card?.vo.num ?? 0) > 1;
    this.icon.data = card?.vo;
    this.open();
    if (card?.turn === undefined) return;
    this.hideCard();
    this.flip(card.turn * FLIP_TIME);
  }

  override onDisable(): void {
    super.onDisable();
    this.open();
  }

  private hideCard(): void {
    this.node.scaleX = 0;
    this.glow.source = '';
  }

  private flip(delay: number): void {
    const reveal = () => {
      this.open();
      SummonModule.Ins.emit(SummonModuleEventType.CardRevealed);
    };
    tween(this.node).delay(delay).to(FLIP_TIME, { scaleX: 1 }).call(reveal).start();
  }

  private open(): void {
    stopTweens(this.node);
    this.node.scaleX = 1;
    const quality = this.icon.isDrawn ? this.icon.loader!.quality : 0;
    this.glow.source = quality >= Quality.Red ? GLOW : '';
    this.glow.play('idle', true);
  }
}
