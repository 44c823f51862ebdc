import { type ManagerClass, registerManager } from './ModuleRegistry';

/** The manager is created at the login and then told about login, logout and reset. */
export function RegisterManager(cls: ManagerClass, _context: ClassDecoratorContext): void {
  registerManager(cls);
}
