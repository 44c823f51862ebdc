/*
 * Shows the gate at a chapter's end according to the layer the player has reached. The resting
 * position noted in onInit is where the slide ends and where rest puts the root back. The owning
 * view supplies the tap handler through listenTo.
 */
import { TouchEventType } from '../../../core/events/TouchEventType';
import type { PointLike } from '../../../engine/math';
import { stopTweens, tween } from '../../../engine/tween';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import type { NodeOwner } from '../../../ui/view/NodeOwner';
import { NodePanel } from '../../../ui/view/NodePanel';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import type { ChapterData } from './chapters';
import { isNearEnd } from './mapPlaces';

/** The gate at the end of a chapter. It is closed until the player comes there, and then leads to the next one. */
export class ChapterEnd extends NodePanel {
  private readonly button = this.c('endBtn', ColorBtn);
  private readonly gate = this.c('endGate', SpinePlayer);
  private readonly arrow = this.g('endArrow');
  private readonly nextText = this.g('nextText');
  private home: PointLike = { x: 0, y: 0 };

  protected override onInit(): void {
    const { x, y } = this.root!;
    this.home = { x, y };
  }

  /** For the view's `onShow`. */
  listenTo(view: NodeOwner, onTap: () => void): void {
    view.listen(this.button, TouchEventType.Click, onTap);
  }

  show({ layer = 0 }: ChapterData, floors: number): void {
    const root = this.root!;
    const isSeen = isNearEnd(layer, floors);
    // Only the change from hidden to seen slides in, so this has to read root.active before the
    // next line sets it.
    if (isSeen && !root.active) this.slideIn();
    root.active = isSeen;
    // With 10 floors, layer 9 shows the arrow at the closed gate; from layer 10 on the arrow gives
    // way to the text and the gate changes its animation.
    this.arrow.active = layer === floors - 1;
    this.nextText.active = layer >= floors;
    this.gate.play(layer >= floors ? 'dakai2' : 'guanbi2', true);
  }

  private slideIn(): void {
    const { x, y } = this.home;
    this.root!.setPosition(x + 100, y + 100);
    tween(this.root!).to(0.5, { x, y }).start();
  }

  rest(): void {
    // A slide still running would move the root away again, so it is stopped first.
    stopTweens(this.root!);
    this.root!.setPosition(this.home.x, this.home.y);
  }
}
