import { RegisterClass } from '../core/base/RegisterClass';
import { ProfileKind } from '../data/GameConst';
import { EntityConfigUtil } from '../net/entity/EntityConfigUtil';
import { type AttrRow, HeroAttrItemComponent } from '../ui/common/attr/HeroAttrItemComponent';

export interface FishingAttrRow extends AttrRow {
  /** Unless it is one of the heroes' attributes, it is a `FishingAttr`. */
  attrKind?: ProfileKind;
  /** Behind the name, as in "妖运:". */
  separator?: string;
}

/** One attribute that helps with fishing, or that spirits give to heroes. */
@RegisterClass('PrefixNumLabel')
export class PrefixNumLabel extends HeroAttrItemComponent<FishingAttrRow> {
  protected override nameOf(kind: number): string {
    const name = this.isOfHeroes ? super.nameOf(kind) : EntityConfigUtil.fishAttrName(kind);
    return name + (this.data.separator ?? '');
  }

  protected override numberOf(value: number | undefined): number {
    const { kind = 0, toFixed = 0 } = this.data;
    return this.isOfHeroes ? super.numberOf(value) : EntityConfigUtil.formatFishAttr(kind, value, toFixed);
  }

  private get isOfHeroes(): boolean {
    return this.data.attrKind === ProfileKind.Player;
  }
}
