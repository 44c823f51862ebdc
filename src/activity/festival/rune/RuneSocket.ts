import { RegisterClass } from '../../../core/base/RegisterClass';
import { QualityNameColor } from '../../../data/Quality';
import { Color } from '../../../engine/Color';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { stopTweens } from '../../../engine/tween';
import type { EntityRecord } from '../../../net/entity/ItemEntity';
import type { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { BaseItem } from '../../../ui/list/BaseItem';
import { NodeUtil } from '../../../ui/widgets/NodeUtil';

const HINT = '#ffd6b0';

interface Socketed {
  thing?: EntityRecord;
  /** Below an empty place. */
  hint: string;
  /** The player has something to put in. */
  isBlinking?: boolean;
}

/** A place of a rune activity, with what lies in it. */
@RegisterClass('RuneSocket')
export class RuneSocket extends BaseItem<Socketed> {
  @field icon!: ItemIcon;
  @field add!: Node;
  @field caption!: Label;

  override onRefresh(): void {
    const { thing, hint, isBlinking = true } = this.data;
    const { icon, add, caption } = this;
    icon.node.active = thing !== undefined;
    icon.data = thing;
    add.active = !thing;
    stopTweens(add);
    add.opacity = 255;
    if (!thing && isBlinking) NodeUtil.blink(add, 1).start();
    caption.string = icon.loader?.name ?? hint;
    caption.node.color = Color.fromHex((icon.loader && QualityNameColor[icon.loader.quality]) ?? HINT);
  }

  override onDisable(): void {
    super.onDisable();
    stopTweens(this.add);
  }
}
