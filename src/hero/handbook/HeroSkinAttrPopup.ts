import { RegisterClass } from '../../core/base/RegisterClass';
import { sampleArgs } from '../../ui/view/samples';
import { rowsOfKind } from '../growth/heroRules';
import { heroModelPath } from '../heroModelPath';
import type { LookEntry } from '../skin/HeroSkinCell';
import { HeroSkinTable } from '../skin/HeroSkinTable';
import { looksOf } from '../skin/looksOf';
import { LookPopup } from './LookPopup';

/** A skin, and the others of the same hero. */
@RegisterClass('HeroSkinAttrPopup')
export class HeroSkinAttrPopup extends LookPopup {
  protected override readonly pathOf = heroModelPath;
  protected override readonly giftsOf = (code: number) => HeroSkinTable.get(code);

  /** Whatever the player has of them. */
  protected override looksWith(skinCode: number): LookEntry[] {
    const [hero] = rowsOfKind(HeroSkinTable.get(skinCode)?.heroKind ?? 0);
    return hero ? looksOf({ code: hero.code, dermaCode: 0 }).map(({ look, isClassic }) => ({ look, isClassic })) : [];
  }
}

sampleArgs(HeroSkinAttrPopup, () => ({ skinCode: 220401 }));
