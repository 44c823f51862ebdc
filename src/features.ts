import { registerPrefabs } from './engine/assets/prefabSource';

/** Views, components and records are created by name, so all of them have to be loaded, whoever imports them. */
export const modules: Record<string, object> = import.meta.glob(
  ['./*/**/*.ts', '!./engine/{browser,headless}/**', '!./preview/**', '!**/*.test.ts', '!**/testing.ts', '!**/*.d.ts'],
  { eager: true },
);

registerPrefabs(import.meta.glob(['./**/*.prefab.ts', '!./preview/**'], { eager: true }));
