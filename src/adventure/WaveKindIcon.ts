import { HangupRes } from './HangupRes';
import { WaveKind } from './WaveKind';

const monster = HangupRes.getPath('target_monster');

/** What the player fights next, as a picture. */
export const WaveKindIcon: Readonly<Record<WaveKind, string>> = {
  [WaveKind.Normal]: monster,
  [WaveKind.Boss]: monster,
  [WaveKind.CrystalTower]: monster,
  [WaveKind.Crystal]: HangupRes.getPath('target_crystal'),
};
