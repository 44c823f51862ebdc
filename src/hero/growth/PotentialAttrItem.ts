import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import { Color } from '../../engine/Color';
import type { Label } from '../../engine/components/Label';
import type { ProgressBar } from '../../engine/components/ProgressBar';
import { field } from '../../engine/fields';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import type { SpinePlayer } from '../../ui/widgets/SpinePlayer';

/** Values are as the server counts them. */
export interface TrainedAttr {
  kind: number;
  value: number;
  cap: number;
  /** By the last training. */
  gain?: number;
}

const looks = {
  full: { color: Color.fromHex('#92F245'), bar: 'bar_green' },
  growing: { color: Color.fromHex('#FFD7A3'), bar: 'bar_yellow' },
};

/** How far an attribute is trained, and what the last training has brought. */
@RegisterClass('PotentialAttrItem')
export class PotentialAttrItem extends BaseItem<TrainedAttr> {
  @field progress!: ProgressBar;
  @field bar!: GameSprite;
  @field icon!: GameSprite;
  @field nameLabel!: Label;
  @field curLabel!: Label;
  @field maxLabel!: Label;
  @field gainLabel!: Label;
  /** They play when there is a gain. */
  @field effects: SpinePlayer[] = [];

  setData(attr: TrainedAttr | undefined): void {
    this.data = attr;
  }

  override onRefresh(): void {
    const { kind, value, cap, gain = 0 } = this.data;
    const isFull = value >= cap;
    const look = isFull ? looks.full : looks.growing;
    this.progress.progress = value / cap;
    this.bar.source = ResPath.commonPath(look.bar);
    this.icon.source = EntityConfigUtil.attrIcon(kind);
    this.nameLabel.string = EntityConfigUtil.attrName(kind);
    this.curLabel.string = `${value}/`;
    this.curLabel.node.color = look.color;
    this.maxLabel.string = String(cap);
    this.gainLabel.string = isFull ? 'MAX' : gain ? `+${gain}` : '';
    for (const effect of this.effects) {
      effect.node.active = gain > 0;
      if (gain) effect.play(effect.defaultAction, false, true);
    }
  }
}
