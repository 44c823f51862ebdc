import { afterAll } from 'vitest';
import { ResPath } from '../../core/res/ResPath';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import { node } from '../../engine/prefab';
import { type AnyClass, registerClass, registeredClasses } from '../../engine/registry';

/** The `prefabUrl` of views that have nothing in them. */
export const EMPTY = ResPath.prefabPath('EmptyView');
registerPrefabs({ 'EmptyView.prefab.ts': { default: node('EmptyView') } });

/** While this file's tests run, these classes have the names of which the game's own may be loaded already. */
export function standInClasses(...standIns: readonly AnyClass[]): void {
  const classes = registeredClasses() as Map<string, AnyClass>;
  const real = new Map(classes);
  for (const cls of standIns) {
    classes.delete(cls.name);
    registerClass(cls.name, cls);
  }
  afterAll(() => {
    for (const { name } of standIns) {
      classes.delete(name);
      if (real.has(name)) classes.set(name, real.get(name)!);
    }
  });
}
