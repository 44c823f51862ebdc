import { RegisterClass } from '../../core/base/RegisterClass';
import type { Magical } from '../../net/records/Magical';
import { sampleArgs } from '../../ui/view/samples';
import type { MagicMaterial } from '../magic/MagicStarMaterialItem';
import { CastMaterialPopup } from './CastMaterialPopup';
import { type CastMaterial, refusalOf } from './castMaterials';
import type { MagicTranSelectItemComp } from './MagicTranSelectItemComp';
import { sampleThings } from './sampleThings';

/** The divine weapons that another one's breakthrough takes. */
@RegisterClass('MagicTranSelectView')
export class MagicTranSelectView extends CastMaterialPopup<MagicTranSelectItemComp> {
  protected cellOf(material: CastMaterial, selected: boolean): MagicMaterial {
    return {
      key: material.key,
      magicInfo: material.thing.record as Magical,
      selected,
      locked: refusalOf(material) !== undefined,
      onClick: () => this.toggle(material),
    };
  }
}

sampleArgs(MagicTranSelectView, () => ({ thing: sampleThings().weapon, keys: [], onConfirm: () => {} }));
