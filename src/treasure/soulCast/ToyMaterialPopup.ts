import { RegisterClass } from '../../core/base/RegisterClass';
import { sampleArgs } from '../../ui/view/samples';
import { CastMaterialPopup } from './CastMaterialPopup';
import type { CastMaterial } from './castMaterials';
import { sampleThings } from './sampleThings';
import type { PickData, ToyPickItem } from './ToyPickItem';

/** The treasures that another one's breakthrough takes. */
@RegisterClass('ToyMaterialPopup')
export class ToyMaterialPopup extends CastMaterialPopup<ToyPickItem> {
  protected override onInit(): void {
    this.list.addClickHandler((_, _index, data) => this.toggle(data as PickData & CastMaterial));
  }

  protected cellOf(material: CastMaterial, isChosen: boolean): PickData & CastMaterial {
    return { ...material, isChosen };
  }
}

sampleArgs(ToyMaterialPopup, () => ({ thing: sampleThings().toy, keys: [], onConfirm: () => {} }));
