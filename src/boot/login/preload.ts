import { ResMgr } from '../../core/res/ResMgr';
import { ResPath } from '../../core/res/ResPath';
import { Prefab } from '../../engine/assets/Prefab';

/** What the game shows first is on its way while the player logs in: bundles, and screens in them. */
const early = { player: undefined, hangup: 'HangupView', battle: 'BattleView', ghost: undefined } as const;

export function fetchEarly(): void {
  const assets = ResMgr.resInstance;
  for (const [bundle, screen] of Object.entries(early)) {
    assets.loadBundle(bundle, () => {
      const path = screen && ResPath.prefabPath(screen);
      if (path && assets.hasAsset(path, Prefab)) assets.preload(path);
    });
  }
}
