import { ClassUtil } from './ClassUtil';

/** Root of plain objects. Silent: a subclass that wants to be heard overrides the three. */
export class LogObject {
  private tag?: string;

  /** The class name in brackets, unless another one is set. */
  get logModelName(): string {
    this.tag ??= wrap(ClassUtil.getClassName(this));
    return this.tag;
  }

  set logModelName(name: string) {
    this.tag = wrap(name);
  }

  log(..._values: unknown[]): void {}
  warn(..._values: unknown[]): void {}
  error(..._values: unknown[]): void {}
}

const wrap = (name: string) => (name ? `【${name}】` : '');
