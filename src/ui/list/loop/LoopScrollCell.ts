import { RegisterClass } from '../../../core/base/RegisterClass';
import { Widget } from '../../../engine/components/Widget';
import { ItemIcon } from '../../common/item/ItemIcon';
import type { LoopScrollLayout } from './LoopScrollLayout';

/**
 * A cell of a `LoopScrollLayout`. Its node sends "leave" before it goes to the other end of the list.
 * It shows a thing on the parts that its prefab names; what else it consists of is for the list to draw.
 */
@RegisterClass('LoopScrollCell')
export class LoopScrollCell extends ItemIcon {
  /** Of the element that it shows. */
  index = 0;
  /** Across the list, as its prefab has it. */
  scaleAcross = 1;
  private layout?: LoopScrollLayout;

  override onLoad(): void {
    super.onLoad();
    const widget = this.getComponent(Widget);
    if (!widget) return;
    this.warn(`${this.node.path}: the list decides where its cells stand, not a widget`);
    this.node.removeComponent(widget);
  }

  protected override findParts(): void {}

  init(layout: LoopScrollLayout): void {
    this.layout = layout;
    this.scaleAcross = this.node[layout.across.scale];
    this.node.on('size-changed', this.onChanged, this);
    this.node.on('scale-changed', this.onChanged, this);
  }

  private onChanged(): void {
    this.layout!.cellChanged(this);
  }
}
