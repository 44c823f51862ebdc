import { TaskCondition, TaskKind } from '../../../src/bag/task/TaskEnum';
import { TaskGoalTable } from '../../../src/bag/task/taskTables';
import type { SpiritRow } from '../../../src/fishing/fishingTables';
import { today } from '../../clock';
import { filled } from '../../tables/filled';
import { TaskList } from '../bag/TaskList';
import type { Deed } from '../deeds';

const ORDERS = 3;

const known = () => [...filled(TaskGoalTable).store.getValues()].filter(({ kind }) => kind === TaskKind.FishBounty);

/** Who asks for spirits from the river, for a day: three at a time. */
export class Bounties extends TaskList {
  private next = today() * ORDERS;
  private readonly orders = Array.from({ length: ORDERS }, (_, index) => this.newOrder(index));

  constructor() {
    super(TaskKind.FishBounty);
  }

  private newOrder(index: number) {
    const all = known();
    return { code: all[this.next++ % all.length]!.code, key: 0, index };
  }

  /** Only spirits bring them forward. */
  override tasks(deed?: Deed) {
    return deed ? [] : this.orders.map(order => ({ ...order, claimed: this.claimed.has(order.code) }));
  }

  override isDone(code: number): boolean {
    return this.orders.some(
      order => order.code === code && order.key >= filled(TaskGoalTable).get(code)!.target.get(0)!,
    );
  }

  /** The order for which it is handed in; nothing where nobody asks for it. */
  submit({ code, kind }: SpiritRow) {
    const order = this.orders.find(each => {
      const { condType, target } = filled(TaskGoalTable).get(each.code)!;
      return !this.isDone(each.code) && target.get(1) === (condType === TaskCondition.SubmitFish ? code : kind);
    });
    if (order) order.key++;
    return order;
  }

  isOpen(code: number): boolean {
    return this.orders.some(order => order.code === code) && !this.isDone(code);
  }

  /** By one that isn't there yet. */
  replace(code: number): void {
    const taken = this.orders.map(order => order.code);
    const place = taken.indexOf(code);
    do this.orders[place] = this.newOrder(place);
    while (taken.includes(this.orders[place]!.code));
  }
}
