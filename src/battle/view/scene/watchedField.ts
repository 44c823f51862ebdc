import { Prefab } from '../../../engine/assets/Prefab';
import { asset, comp, node, type PrefabNode } from '../../../engine/prefab';
import { button } from '../../../ui/prefabs/buttons';
import { fill } from '../../../ui/prefabs/layouts';
import { outlined } from '../../../ui/prefabs/texts';
import { comboCounter } from '../hud/hudPrefabs';
import { ShakeComponent } from '../stage/ShakeComponent';
import { director, fighters, layers, scenery } from './scenePrefabs';

/**
 * The picture of battles that the player only watches. Its origin is the middle of the screen; the ground is one of the
 * 'bg_…_meadow'. `sides` shows who fights whom.
 */
export const watchedField = (name: string, groundPath: string, ...sides: PrefabNode[]): PrefabNode =>
  node(
    name,
    { size: [720, 1280] },
    ...layers({ destinyPrefab: asset(Prefab, 'BattleCompanion') }),
    node('camera', comp(ShakeComponent), ...scenery(groundPath, 1536), ...fighters(name)),
    director(name),
    ...sides,
    comboCounter({ at: [250, 400] }, name),
    outlined('titleLabel', '', { at: [0, 590], fontSize: 30 }),
    node(
      'controls',
      { size: [720, 80] },
      fill({ bottom: 20, left: 0, right: 0 }),
      button('speedBtn', '加速 ×1', { at: [-280, 0], size: [120, 60], fontSize: 24 }),
      button('skipBtn', '跳过', { at: [280, 0], size: [120, 60], fontSize: 24 }),
    ),
  );
