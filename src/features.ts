import { registerPrefabs } from './engine/assets/prefabSource';
import './modules';

registerPrefabs(import.meta.glob(['./**/*.prefab.ts', '!./preview/**'], { eager: true }));
