import { today } from '../../clock';

type Share<T, Owner> = new (owner: Owner) => T;

/** What the services keep for somebody, each in a class of its own. */
export class Shares {
  private readonly days = new WeakMap<object, number>();

  constructor(private readonly shares = new Map<unknown, unknown>()) {}

  /** Made when it is first asked for: `player.get(MailBox).add(mail)`. */
  get<T extends object>(cls: Share<T, this>): T {
    if (!this.shares.has(cls)) this.shares.set(cls, new cls(this));
    return this.shares.get(cls) as T;
  }

  /** The same for what counts within a day, like free draws: each midnight it begins anew. */
  today<T extends object>(cls: Share<T, this>): T {
    if (this.days.get(cls) !== today()) this.shares.delete(cls);
    this.days.set(cls, today());
    return this.get(cls);
  }
}
