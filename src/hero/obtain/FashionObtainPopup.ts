import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import { SummonerSkinTable } from '../../data/tables/SummonerSkinTable';
import { sampleArgs } from '../../ui/view/samples';
import { HeroModelTable } from '../HeroModelTable';
import { ObtainWindow } from './ObtainWindow';

/** Presents the player's own figure in the look that they have got. */
@RegisterClass('FashionObtainPopup')
export class FashionObtainPopup extends ObtainWindow<{ id: number }> {
  protected override lastTier = 7;

  override onOpen(): void {
    const fashion = SummonerSkinTable.get(this.args.id);
    const look = HeroModelTable.get(fashion?.code ?? 0);
    if (!fashion || !look) {
      this.showNobody();
      return;
    }
    this.model.model = ResPath.modelPath(`${look.spine}/${look.spine}`);
    const attrs = (fashion.attrs ?? []).map(([kind, value]) => ({ kind, value, valuePrefix: '+' }));
    this.celebrate({ tier: this.tierOf(fashion.quality), name: look.name, attrs });
  }
}

sampleArgs(FashionObtainPopup, () => ({ id: 1003 }));
