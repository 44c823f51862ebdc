import { type AnyClass, registerClass } from '../../engine/registry';

/** `@RegisterClass('MailBoxView')`: the name by which prefabs, pools and stored data ask for the class. */
export function RegisterClass(name: string) {
  return (cls: AnyClass, _context: ClassDecoratorContext): void => registerClass(name, cls);
}
