import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import { Color } from '../../../engine/Color';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import { BaseItem } from '../../list/BaseItem';
import type { GameSprite } from '../../widgets/GameSprite';
import { NodeUtil } from '../../widgets/NodeUtil';

export interface AttrListRow {
  name?: string;
  /** What it gives, as the player reads it. */
  attr?: string;
  isActive?: boolean;
  /** Without the sign that tells whether it is active. */
  hideMark?: boolean;
}

const active = { name: '#FEF3B3', attr: '#826552', bg: 'row_light', icon: 'star_gold', mark: 'tick' };
const inactive = { name: '#FBF9EB', attr: '#81746A', bg: 'panel_light', icon: 'star_grey', mark: 'lock' };

/** Something that gives attributes as long as it is active. */
@RegisterClass('AttrListItem')
export class AttrListItem extends BaseItem<AttrListRow> {
  @field bg!: GameSprite;
  @field icon!: GameSprite;
  @field mark!: GameSprite;
  @field lb_name!: Label;
  @field lb_attr!: Label;

  override onRefresh(): void {
    const { name = '', attr = '', isActive = false, hideMark = false } = this.data;
    const look = isActive ? active : inactive;
    this.lb_name.string = name;
    this.lb_name.node.color = Color.fromHex(look.name);
    this.lb_attr.string = attr;
    this.lb_attr.node.color = Color.fromHex(look.attr);
    for (const part of ['bg', 'icon', 'mark'] as const) this[part].source = ResPath.commonPath(look[part]);
    this.mark.node.active = !hideMark;
    NodeUtil.setGrey(this.node, !isActive);
  }
}
