import { type Class, classByName, nameOfClass } from '../../engine/registry';

export class ClassUtil {
  static getClassByName(name: string): Class | undefined {
    return classByName(name);
  }

  /** Of a class or an instance: the registered name, else the constructor's own. */
  static getClassName(classOrInstance: object): string;
  static getClassName(classOrInstance: object | null | undefined): string | undefined;
  static getClassName(classOrInstance: object | null | undefined): string | undefined {
    if (!classOrInstance) return undefined;
    const cls = typeof classOrInstance === 'function' ? classOrInstance : classOrInstance.constructor;
    return nameOfClass(classOrInstance) ?? cls?.name;
  }

  /** A new instance, or undefined for a name that nobody registered. */
  static getIns(name: string): object | undefined {
    if (name === 'Object') return {};
    const cls = classByName(name);
    return cls && new cls();
  }
}
