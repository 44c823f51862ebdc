import { FishingAttr } from '../FishingEnum';
import { FishingModule } from '../FishingModule';

/** By how much the player's tackle raises what the spirits in all jars give, in ten-thousandths. Only one piece counts. */
export function tackleBonus(): number {
  const found = FishingModule.Ins.tackle.pieces.map(({ attrs }) =>
    attrs?.find(({ kind }) => kind === FishingAttr.JarSpirits),
  );
  return found.find(attr => attr?.value)?.value ?? 0;
}
