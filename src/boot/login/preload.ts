import { ResMgr } from '../../core/res/ResMgr';
import { ResPath } from '../../core/res/ResPath';
import { Prefab } from '../../engine/assets/Prefab';
import { buttonPictures } from '../../ui/common/button/ColorBtn';

/** The code of all that the login does without. */
export const FEATURES = 'features';

const early = { player: [], hangup: ['HangupView', 'HangupBattle'], battle: ['BattleView'], ghost: [] };

/** What the game shows first is on its way while the player logs in: its code, then bundles, and screens in them. */
export function fetchEarly(): void {
  const assets = ResMgr.resInstance;
  assets.loadBundle(FEATURES, error => {
    if (error) return; // the login asks again when it needs them
    holdButtons();
    for (const [bundle, screens] of Object.entries(early)) {
      assets.loadBundle(bundle, () => {
        for (const path of screens.map(screen => ResPath.prefabPath(screen)))
          if (assets.hasAsset(path, Prefab)) assets.preload(path);
      });
    }
  });
}

/** For good: so a button has its colour from its first moment on. */
function holdButtons(): void {
  const assets = ResMgr.resInstance;
  for (const path of buttonPictures()) assets.loadSpriteFrame(path, (_error, frame) => assets.addRefs(frame));
}
