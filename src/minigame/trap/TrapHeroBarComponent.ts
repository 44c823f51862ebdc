/*
 * Turns touches on the card panel into a chosen or placed hero. The start of a touch notes which
 * card is under the finger, a long enough move turns it into a drag, and the end drops the hero or
 * toggles the choice. The choice itself is kept in selectedHero of the shared model, and PlaceDone
 * clears it.
 */
import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import type { NodeTouchEvent } from '../../engine/input/NodeTouchEvent';
import type { Node } from '../../engine/Node';
import type { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import type { TrapCardItem } from './TrapCardItem';
import { TrapDefenseEventType } from './TrapDefenseEventType';
import type { TrapDefenseGame } from './TrapDefenseGame';
import { TrapDefenseModel } from './TrapDefenseModel';
import { heroList } from './trapBoard';
import { showFigure } from './trapFigure';

/** A finger that has gone so far drags the hero. */
const DRAG_DISTANCE = 20;

/** The heroes that the player can place: a card is dragged to a slot, or it is tapped, and then the slot. */
@RegisterClass('TrapHeroBarComponent')
export class TrapHeroBarComponent extends BaseComponent {
  @field cards!: TrapCardItem[];
  @field dragSpine!: SpinePlayer;
  @field touchArea!: Node;
  @field game!: TrapDefenseGame;
  /** The card under the finger. */
  private touched = -1;
  private wasSelected = false;

  override onEnable(): void {
    super.onEnable();
    this.dragSpine.node.active = false;
    this.listen(this.touchArea, 'touch-start', this.onTouchStart);
    this.listen(this.touchArea, 'touch-move', this.onTouchMove);
    this.listen(this.touchArea, 'touch-end', this.onTouchEnd);
    this.listen(this.touchArea, 'touch-cancel', this.onTouchCancel);
    this.listen(TrapDefenseModel.Ins, TrapDefenseEventType.PlaceDone, this.clearSelect);
  }

  resetBar(): void {
    for (const [i, card] of this.cards.entries()) card.data = heroList[i]!;
    this.touched = -1;
    this.clearSelect();
  }

  clearSelect(): void {
    this.select(-1);
    this.game.hideSlots();
    this.dragSpine.node.active = false;
  }

  private select(index: number): void {
    TrapDefenseModel.Ins.selectedHero = index;
    // At most one card is lit; -1 matches no index and puts them all out.
    for (const [i, card] of this.cards.entries()) card.highlight.active = i === index;
    if (index >= 0) this.game.showFreeSlots();
  }

  private onTouchStart({ location }: NodeTouchEvent): void {
    this.touched = this.cards.findIndex(({ node }) => node.worldRect().contains(location));
    // Noted before the touch changes the selection. If card 2 is selected and tapped again, this
    // is true and the end of the touch clears it; on a first tap it is false and the card becomes
    // selected.
    this.wasSelected = this.touched === TrapDefenseModel.Ins.selectedHero;
    if (this.touched < 0) this.clearSelect();
  }

  private onTouchMove({ location, startLocation }: NodeTouchEvent): void {
    if (this.touched < 0) return;
    const { dragSpine } = this;
    const { module } = this.cards[this.touched]!.data;
    // The visible figure marks a running drag, so the distance counts only until the drag begins:
    // 12 units do nothing, 20 start it, and going back toward the start does not end it.
    if (!dragSpine.node.active) {
      if (location.distance(startLocation) < DRAG_DISTANCE) return;
      this.select(this.touched);
      dragSpine.node.active = true;
      showFigure(dragSpine, module);
    }
    dragSpine.node.position = dragSpine.node.parent!.toLocal(location);
    this.game.previewAt(location, module);
  }

  private onTouchEnd(event: NodeTouchEvent): void {
    if (this.touched < 0) return;
    // A drag that ends inside the bar is finished in the same way as one that ends outside.
    if (this.dragSpine.node.active) this.onTouchCancel(event);
    else if (this.wasSelected) this.clearSelect();
    else this.select(this.touched);
  }

  /** Most heroes are let go outside the bar. */
  private onTouchCancel({ location }: NodeTouchEvent): void {
    // Must come before clearSelect, which sets selectedHero to -1; dropAt is told the place but
    // not the hero.
    if (this.dragSpine.node.active) this.game.dropAt(location);
    this.clearSelect();
  }
}
