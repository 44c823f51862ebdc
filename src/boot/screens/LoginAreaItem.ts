import { RegisterClass } from '../../core/base/RegisterClass';
import { Color } from '../../engine/Color';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameLabel } from '../../ui/widgets/GameLabel';

interface ServerTab {
  name: string;
  selected: boolean;
}

const normalColor = Color.fromHex('#9CCAB5');
const selectedColor = Color.fromHex('#ffffff');

/** A tab of the server list: one group of servers. */
@RegisterClass('LoginAreaItem')
export class LoginAreaItem extends BaseItem<ServerTab> {
  @field lb_name!: GameLabel;
  @field normalBg!: Node;
  @field selectedBg!: Node;

  override get selected(): boolean {
    return this.data.selected;
  }

  override set selected(selected: boolean) {
    this.data.selected = selected;
    this.applyBindings();
  }

  override onTouch(): void {
    if (!this.selected) super.onTouch();
  }

  override onRefresh(): void {
    const { name, selected } = this.data;
    this.lb_name.string = name;
    this.lb_name.node.color = selected ? selectedColor : normalColor;
    this.selectedBg.active = selected;
    this.normalBg.active = !selected;
  }
}
