import { loadBundle } from '../engine/assets/Bundle';
import { Prefab } from '../engine/assets/Prefab';
import { registerPrefabs } from '../engine/assets/prefabSource';
import { engine } from '../engine/Engine';
import { instantiate } from '../engine/instantiate';

registerPrefabs(import.meta.glob('./*.prefab.ts', { eager: true }));

export function openSample(): void {
  engine.setDesignSize(720, 1280, 'height');
  loadBundle('resources', (_, bundle) => {
    bundle?.load('SampleWindow', Prefab, (error, prefab) => {
      if (prefab) engine.root.addChild(instantiate(prefab));
      else console.error(error);
    });
  });
}
