import { ClassUtil } from '../../core/base/ClassUtil';
import { List } from '../../core/collections/List';
import type { PoolObject } from '../../core/pool/ObjectPool';
import { PoolMgr } from '../../core/pool/PoolMgr';
import type { EntityType } from '../../data/EntityType';
import { reportError } from '../../engine/report';
import type { AnyHolder } from './EntityHolder';
import type { EntityValue } from './EntityValue';
import { Totals } from './Totals';

/** What one answer gave or took. It is applied once; then it and everything in it go back to the pool. */
export abstract class EntityParserList implements PoolObject {
  readonly parsers = new List<AnyHolder>();

  get length(): number {
    return this.parsers.length;
  }

  add(parser: AnyHolder): void {
    this.parsers.add(parser);
  }

  filterByType(kind: EntityType): List<AnyHolder> {
    return this.parsers.filter(({ entity }) => entity?.kind === kind);
  }

  impl(): void {}

  recover(): void {
    this.parsers.clear();
  }

  protected get values(): EntityValue[] {
    return this.parsers.toArray().flatMap(({ entity }) => entity ?? []);
  }

  /** What one store can't take must not keep the others from theirs. What the totals contain is over already. */
  protected applyEach(apply: (parser: AnyHolder) => void): void {
    for (const parser of this.parsers) {
      try {
        if (!Totals.Ins.contain(parser.entity?.kind ?? 0, parser.arrival)) apply(parser);
      } catch (error) {
        reportError(error, ClassUtil.getClassName(parser));
      }
      PoolMgr.Ins.recover(parser);
    }
    PoolMgr.Ins.recover(this);
  }
}
