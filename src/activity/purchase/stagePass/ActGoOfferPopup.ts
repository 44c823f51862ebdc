import { RegisterClass } from '../../../core/base/RegisterClass';
import { sampleArgs } from '../../../ui/view/samples';
import { passOf } from '../pass/PassAct';
import { PassOfferPopup } from '../pass/PassOfferPopup';
import type { AdventurePassAct } from './AdventurePassAct';
import { sampleAdventurePass } from './sampleStagePass';

/** A new stage of the adventure's pass has begun. It opens by itself, and leads there. */
@RegisterClass('ActGoOfferPopup')
export class ActGoOfferPopup extends PassOfferPopup {
  protected override get headline(): string {
    return `价值${passOf<AdventurePassAct>(this.code).stage?.[3] ?? 0}元`;
  }

  protected override listThings() {
    return { now: [], all: passOf(this.code).rows.flatMap(({ free, paid }) => [...free, ...paid]) };
  }
}

sampleArgs(ActGoOfferPopup, () => ({ ...sampleAdventurePass(), isGo: true }));
