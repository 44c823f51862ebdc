import { afterAll } from 'vitest';
import type { EntityType } from '../../data/EntityType';

interface Registry<C> {
  register(kind: EntityType, cls: C): C | undefined;
}

/** While this file's tests run, the class is in charge of things of that kind: `standIn(EntityFactory, kind, Thing)`. */
export function standIn<C>(registry: Registry<C>, kind: EntityType, cls: C): void {
  const real = registry.register(kind, cls);
  afterAll(() => {
    if (real) registry.register(kind, real);
  });
}
