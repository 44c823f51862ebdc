import { RoleCounterStore } from '../../../core/storage/RoleCounterStore';
import { EntityType } from '../../../data/EntityType';

type Listener = (target: object, callback: () => void) => void;

/** What costs need to know of one currency or item. */
export interface QuickBuyWay {
  /** Calls back when the player has more or less of it. */
  watch?: Listener;
  unwatch?: Listener;
  /** Whether there is a way to get more of it now; by default there is. */
  isOpen?(): boolean;
  /** Takes the player there. */
  openWay?(): void;
  /** Whether some of it is waiting there for free. */
  hasFree?(): boolean;
}

/**
 * Where to get more of what the player pays with. The features that sell something say so when they load:
 *
 *     QuickBuyMgr.add(EntityType.Item, 30000170, { openWay: () => … });
 */
export class QuickBuyMgr {
  /** By kind and code. */
  static readonly quickBuyTable: { [kind in EntityType]?: Record<number, QuickBuyWay> } = {};
  /** How the amounts of a whole kind are watched. */
  static readonly watchers: { [kind in EntityType]?: (code: number) => Pick<QuickBuyWay, 'watch' | 'unwatch'> } = {
    [EntityType.Currency]: id => ({
      watch: (target, callback) => RoleCounterStore.Ins.on(id, callback, target),
      unwatch: (target, callback) => RoleCounterStore.Ins.off(id, callback, target),
    }),
  };

  static add(kind: EntityType, code: number, way: QuickBuyWay): void {
    (QuickBuyMgr.quickBuyTable[kind] ??= {})[code] = way;
  }

  static wayOf(kind: EntityType, code: number): QuickBuyWay {
    return { ...QuickBuyMgr.watchers[kind]?.(code), ...QuickBuyMgr.quickBuyTable[kind]?.[code] };
  }

  /** Nothing where there is no way at present. */
  static quickBuyAction(kind: EntityType, code: number): (() => void) | undefined {
    const { isOpen, openWay } = QuickBuyMgr.wayOf(kind, code);
    return isOpen?.() === false ? undefined : openWay;
  }
}
