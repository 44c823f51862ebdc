import { month, today, weekOf } from '../../clock';

type Share<T, Owner> = new (owner: Owner) => T;

/** What belongs to a day or week. */
class Periods {
  readonly of = new Map<unknown, Map<number, object>>();
}

/** What the services keep for somebody, each in a class of its own. */
export class Shares {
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

  /** Within any other time: with a new `period` it begins anew. What it was before can be looked up with `asOf`. */
  during<T extends object>(period: number, cls: Share<T, this>): T {
    const { of } = this.get(Periods);
    if (!of.has(cls)) of.set(cls, new Map());
    const shares = of.get(cls)!;
    if (!shares.has(period)) shares.set(period, new cls(this));
    return shares.get(period) as T;
  }
}
