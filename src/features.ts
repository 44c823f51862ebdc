import { registerPrefabs } from './engine/assets/prefabSource';

// Views, components and records are created by name, so everything that registers itself is loaded here.
import.meta.glob(['./ui/**/*.ts', '!**/*.test.ts', '!**/testing.ts'], { eager: true });

registerPrefabs(import.meta.glob('./**/*.prefab.ts', { eager: true }));
