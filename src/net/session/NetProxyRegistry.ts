import type { AnyClass } from '../../engine/registry';

type ProxyClass = AnyClass & { readonly Ins: object };

const proxyClasses: ProxyClass[] = [];

/** The session creates the proxy before it first connects, so that no push comes too early. */
export function RegisterProxy(cls: ProxyClass, _context: ClassDecoratorContext): void {
  proxyClasses.push(cls);
}

export class NetProxyRegistry {
  /** Creates them all, in the order in which their files loaded. */
  init(): void {
    proxyClasses.map(cls => cls.Ins);
  }
}
