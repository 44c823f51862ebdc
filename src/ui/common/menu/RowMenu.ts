import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { ListViewEnum } from '../../../core/enums/ListViewEnum';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { LayoutListView } from '../../list/LayoutListView';
import { DoubleTap } from '../../widgets/DoubleTap';
import type { ScaleButton } from '../../widgets/ScaleButton';

/** From the middle of the button down to that of the menu. */
const BELOW = 30;

/** What can be done with a row of a list, beside the button that asks for it. `rowMenu` makes its nodes. */
@RegisterClass('RowMenu')
export class RowMenu extends BaseComponent {
  /** In front of all else: a tap there closes the menu. */
  @field mask!: ScaleButton;
  private choose?: (index: number) => void;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.mask, TouchEventType.Click, this.close);
    this.listen(this.node, ListViewEnum.ItemSelected, (index: number) => {
      this.close();
      this.choose?.(index);
    });
  }

  get isOpen(): boolean {
    return this.node.active;
  }

  /** By the time that the player chooses, the row may show somebody else: `choose` knows whom it was opened for. */
  open(button: Node, labels: readonly string[], choose: (index: number) => void): void {
    this.choose = choose;
    this.getComponent(LayoutListView)!.items = labels.map(label => ({ label }));
    this.node.y = this.node.parent!.toLocal(button.toWorld()).y - BELOW;
    this.show(true);
  }

  close(): void {
    if (this.isOpen) this.show(false);
  }

  private show(isOpen: boolean): void {
    DoubleTap.Ins.noteTurn();
    this.node.active = isOpen;
    this.mask.node.active = isOpen;
  }
}
