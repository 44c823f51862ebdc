import { RegisterClass } from '../core/base/RegisterClass';
import type { Label } from '../engine/components/Label';
import { field } from '../engine/fields';
import type { Node } from '../engine/Node';
import { BaseItem } from '../ui/list/BaseItem';

/** Texts, because some of them are names. */
export interface StarRise {
  name: string;
  before: string;
  /** Nothing where nothing changes. */
  after?: string;
  /** Every other row has a ground of its own. */
  striped?: boolean;
}

/** What a treasure gives, and what it will give with its next star. */
@RegisterClass('StarUpAttrRow')
export class StarUpAttrRow extends BaseItem<StarRise> {
  @field ground!: Node;
  @field nameLabel!: Label;
  @field beforeLabel!: Label;
  @field arrow!: Node;
  @field afterLabel!: Label;

  override onRefresh(): void {
    const { name, before, after, striped = false } = this.data;
    this.ground.active = striped;
    this.nameLabel.string = name;
    this.beforeLabel.string = before;
    this.arrow.active = after !== undefined;
    this.afterLabel.string = after ?? '';
  }
}
