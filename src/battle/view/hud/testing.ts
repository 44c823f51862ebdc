import { ResMgr } from '../../../core/res/ResMgr';
import { ResPath } from '../../../core/res/ResPath';
import { Prefab } from '../../../engine/assets/Prefab';
import { registerPrefabs } from '../../../engine/assets/prefabSource';
import { clock } from '../../../engine/headless/drivers';
import { instantiate } from '../../../engine/instantiate';
import type { Node } from '../../../engine/Node';
import { comp, node, type PrefabComponent, type PrefabNode } from '../../../engine/prefab';
import { startUI } from '../../../ui/view/testing';
import { BattleLayerComponent } from '../scene/BattleLayerComponent';
import type { FloatText } from '../scene/BattleSceneComponent';

registerPrefabs(import.meta.glob(['./*.prefab.ts', '../{scene,unit}/*.prefab.ts'], { eager: true }));

/** The screen of a battle in which nothing happens by itself. */
export function openLayer(prefab = 'BattleLayer'): BattleLayerComponent {
  const ui = startUI();
  let root: Node | undefined;
  ResMgr.resInstance.load(ResPath.prefabPath(prefab), Prefab, (_error, loaded) => {
    root = loaded && instantiate(loaded);
  });
  clock.advance(0.1);
  ui.root!.addChild(root!);
  return root!.getComponent(BattleLayerComponent)!;
}

/** A blow of 100, by the first attacker on the first defender. */
export const blow = (change: Partial<FloatText> = {}): FloatText => ({
  index: 1,
  casterId: 1001,
  entityId: 2001,
  pos: { x: 0, y: 0 },
  skillId: 7,
  value: -100,
  status: 0,
  kind: 0,
  ...change,
});

/** The same with only the given parts, whose `hud` is named "hud". */
export function layerWith(...parts: (PrefabNode | PrefabComponent)[]): BattleLayerComponent {
  const root = new Prefab(node('hud', { size: [720, 1280] }, comp(BattleLayerComponent), ...parts)).build();
  startUI().root!.addChild(root);
  return root.getComponent(BattleLayerComponent)!;
}
