import { month, today, weekOf } from '../../clock';

type Share<T, Owner> = new (owner: Owner) => T;

/** What the services keep for somebody, each in a class of its own. */
export class Shares {
  /** The day or week to which something belongs. */
  private readonly periods = new WeakMap<object, number>();

  constructor(private readonly shares = new Map<unknown, unknown>()) {}

  /** Made when it is first asked for: `player.get(MailBox).add(mail)`. */
  get<T extends object>(cls: Share<T, this>): T {
    if (!this.shares.has(cls)) this.shares.set(cls, new cls(this));
    return this.shares.get(cls) as T;
  }

  /** The same for what counts within a day, like free draws: each midnight it begins anew. */
  today<T extends object>(cls: Share<T, this>): T {
    return this.during(today(), cls);
  }

  /** And from Monday to Monday. */
  thisWeek<T extends object>(cls: Share<T, this>): T {
    return this.during(weekOf(today()), cls);
  }

  /** And within a month. */
  thisMonth<T extends object>(cls: Share<T, this>): T {
    return this.during(month(), cls);
  }

  /** Within any other time: with a new `period` it begins anew. */
  during<T extends object>(period: number, cls: Share<T, this>): T {
    if (this.periods.get(cls) !== period) this.shares.delete(cls);
    this.periods.set(cls, period);
    return this.get(cls);
  }
}
