import type { Thing } from '../../../bag/item/ItemTable';
import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { NumFormat } from '../../../core/text/NumFormat';
import { field } from '../../../engine/fields';
import { stopTweens, tween } from '../../../engine/tween';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { IconClickType } from '../../../net/entity/IconClickType';
import type { GameLabel } from '../../../ui/widgets/GameLabel';
import type { GameSprite } from '../../../ui/widgets/GameSprite';
import type { SpinePlayer } from '../../../ui/widgets/SpinePlayer';

const GROUND = -350;

/** Hangs on the tree until it falls. A tap tells what it is. */
@RegisterClass('HangingGift')
export class HangingGift extends BaseComponent {
  @field picture!: GameSprite;
  @field num!: GameLabel;
  @field light!: SpinePlayer;
  /** Where it hangs, while it doesn't. */
  private home?: number;
  private thing?: Thing;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.node, 'touch-end', this.onTap);
  }

  show(thing: Thing): void {
    this.thing = thing;
    this.picture.source = EntityFactory.Ins.createByType(thing[0], thing[1])?.icon ?? '';
    this.num.string = NumFormat.formatNum(thing[2], 'X');
  }

  private onTap(): void {
    if (!this.thing) return;
    const [kind, code, num] = this.thing;
    const { width, height } = this.node;
    const place = { ...this.node.toWorld(), width, height };
    EntityFactory.Ins.create({ kind, code, num })?.showTip(IconClickType.Detial, place);
  }

  /** In front of the others. */
  fall(onLanded: () => void): void {
    const { node } = this;
    this.home = node.y;
    node.siblingIndex = node.parent!.children.length - 1;
    tween(node).to(1, { y: GROUND }, { easing: 'quadIn' }).call(onLanded).start();
  }

  shine(onEnd: () => void): void {
    this.light.node.active = true;
    this.light.playOnce('idle', () => {
      this.light.node.active = false;
      onEnd();
    });
  }

  /** It hangs in its place again, whatever it was doing. */
  rest(): void {
    stopTweens(this.node);
    this.light.setCompletionListener(undefined);
    this.light.node.active = false;
    this.node.y = this.home ?? this.node.y;
    this.home = undefined;
  }
}
