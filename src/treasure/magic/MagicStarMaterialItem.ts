import { RegisterClass } from '../../core/base/RegisterClass';
import { BtnColor } from '../../data/BtnColor';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import type { Magical } from '../../net/records/Magical';
import { NodeUtil } from '../../ui/widgets/NodeUtil';
import { MagicRowItem } from './MagicRowItem';

export interface MagicMaterial {
  /** Names one unit of a stack. */
  key: string;
  magicInfo: Magical;
  selected: boolean;
  /** It can't be used up. */
  locked: boolean;
  onClick(key: string, weapon: Magical): void;
}

/** A weapon that the player can use up for another one. */
@RegisterClass('MagicStarMaterialItem')
export class MagicStarMaterialItem extends MagicRowItem<MagicMaterial> {
  @field lockImg!: Node;
  @field chosen!: Node;

  override onRefresh(): void {
    super.onRefresh();
    const { selected, locked } = this.data;
    if (!this.attrs.string) this.attrs.string = `<color=#513b2a>${this.icon.loader?.description ?? ''}</color>`;
    this.lockImg.active = locked;
    NodeUtil.setGrey(this.icon.node, locked);
    this.chosen.active = selected;
    this.button.setData({ label: selected ? '取 消' : '选 择', color: selected ? BtnColor.RED : BtnColor.YELLOW });
  }

  protected override onButton(): void {
    this.data.onClick(this.data.key, this.data.magicInfo);
  }
}
