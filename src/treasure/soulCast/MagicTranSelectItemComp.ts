import { RegisterClass } from '../../core/base/RegisterClass';
import { MagicStarMaterialItem } from '../magic/MagicStarMaterialItem';

/** A weapon that another one's breakthrough could take, even one that somebody wears. */
@RegisterClass('MagicTranSelectItemComp')
export class MagicTranSelectItemComp extends MagicStarMaterialItem {
  override onRefresh(): void {
    super.onRefresh();
    if (this.data.magicInfo.heroUuid) this.button.string = '已穿戴';
  }
}
