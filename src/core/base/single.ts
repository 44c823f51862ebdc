import type { Class } from '../../engine/registry';

const instances = new Map<Class, object>();

/** The one instance of a class, made when it is first asked for: `static get Ins() { return single(MailModule); }` */
export function single<T extends object>(cls: Class<T>): T {
  let instance = instances.get(cls);
  if (!instance) {
    instance = new cls();
    instances.set(cls, instance);
  }
  return instance as T;
}

/** For tests: each one begins without any. */
export function clearSingles(): void {
  instances.clear();
}
