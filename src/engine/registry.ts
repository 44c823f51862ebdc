/** Any class, with whatever its constructor takes. */
// biome-ignore lint/suspicious/noExplicitAny: a constructor's parameters are contravariant, so only `any` fits all
export type AnyClass<T extends object = object> = abstract new (...args: any[]) => T;
export type Class<T extends object = object> = new () => T;

const classes = new Map<string, AnyClass>();
const names = new WeakMap<AnyClass, string>();

/**
 * Enters a class under the name by which prefabs, pools and stored data ask for it.
 * The name is written out, because release builds shorten class names.
 */
export function registerClass(name: string, cls: AnyClass): void {
  const known = classes.get(name);
  if (known && known !== cls && !import.meta.hot) throw new Error(`Two classes are registered as ${name}`);
  classes.set(name, cls);
  names.set(cls, name);
}

export function classByName(name: string): Class | undefined {
  return classes.get(name) as Class | undefined;
}

/** The class's own registered name, never its parent's. */
export function nameOfClass(classOrInstance: object): string | undefined {
  const cls = typeof classOrInstance === 'function' ? classOrInstance : classOrInstance.constructor;
  return names.get(cls as AnyClass);
}

export function registeredClasses(): ReadonlyMap<string, AnyClass> {
  return classes;
}
