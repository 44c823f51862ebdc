/*
 * Lays out a floor of the hunt at random and keeps track of which cells are open and which boxes
 * are emptied. A cell's kind is looked up through its `eventId`, so changing that id changes what
 * the cell is. The constructor opens a first area itself; after that `open` uncovers, `claimBoxes`
 * pays out and `openExit` turns the boss's cell into the way down.
 */
import type { Thing } from '../../../src/bag/item/ItemTable';
import { MineCellKind } from '../../../src/dungeon/hunt/MineClearanceEnum';
import { MineEventTable } from '../../../src/dungeon/hunt/MineEventTable';
import { neighboursOf, positions } from '../../../src/dungeon/hunt/mineBoard';
import { filled } from '../../tables/filled';

const { Zero, Box, Mine, Boss, Exit } = MineCellKind;

/** The deepest one. */
export const LAST_FLOOR = 6;
const BOXES = 3;

interface Cell {
  readonly pos: number;
  /** In `MineEventTable`. */
  eventId: number;
  isTurn: boolean;
  isPass: boolean;
}

const eventsOf = (kind: MineCellKind) =>
  filled(MineEventTable)
    .store.getValues()
    .toArray()
    .flatMap(row => (row.kind === kind ? row.id : []));
const rowOf = ({ eventId }: Cell) => filled(MineEventTable).get(eventId)!;

function shuffled<T>(list: readonly T[]): T[] {
  // Drawn from a copy, so the given list stays whole.
  const rest = [...list];
  return list.map(() => rest.splice(Math.floor(Math.random() * rest.length), 1)[0]!);
}

/** One floor of the tomb. The deeper it lies, the more mines there are. */
export class HuntFloor {
  readonly cells: readonly Cell[];

  constructor(readonly no: number) {
    // The last digit of a box's id names its floor: 123 belongs to floor 3.
    const boxes = shuffled(eventsOf(Box).filter(id => id % 10 === no)).slice(0, BOXES);
    // From 4 mines on floor 1 to 9 on floor 6.
    const mines = Array.from({ length: 3 + no }, () => eventsOf(Mine)[0]!);
    const hidden = [eventsOf(Boss)[no - 1]!, ...boxes, ...mines];
    const events = shuffled(positions.map((_, i) => hidden[i] ?? eventsOf(Zero)[0]!));
    this.cells = events.map((eventId, i) => ({ pos: i + 1, eventId, isTurn: false, isPass: false }));
    const free = this.cells.filter(cell => rowOf(cell).kind === Zero);
    // Begins at the empty cell with the fewest mines around it, the first of equals. The cells
    // must be assigned by then, as counting and opening read them.
    this.open(free.reduce((best, cell) => (this.minesAround(cell) < this.minesAround(best) ? cell : best)).pos);
  }

  at(pos: number): Cell | undefined {
    return this.cells[pos - 1];
  }

  private minesAround({ pos }: Cell): number {
    return neighboursOf(pos).filter(other => rowOf(this.at(other)!).kind === Mine).length;
  }

  /** Around an empty cell without mines the others open, too. */
  open(pos: number): MineCellKind {
    const cell = this.at(pos)!;
    // Marked before the neighbours are visited; otherwise two empty cells would open each other
    // without end.
    cell.isTurn = true;
    if (rowOf(cell).kind === Zero && !this.minesAround(cell)) {
      for (const other of neighboursOf(pos)) if (!this.at(other)!.isTurn) this.open(other);
    }
    return rowOf(cell).kind;
  }

  /** What the boxes hold that nobody has claimed. */
  claimBoxes(boxes: readonly Cell[] = this.cells): Thing[] {
    const full = boxes.filter(cell => rowOf(cell).kind === Box && !cell.isPass);
    // Marks the boxes so that a second claim, alone or on leaving the floor, gives nothing.
    for (const box of full) box.isPass = true;
    return full.flatMap(box => rowOf(box).content![2]);
  }

  /** The boss has fallen: where it was, the way down begins. */
  openExit(cell: Cell): void {
    cell.eventId = eventsOf(Exit)[0]!;
  }
}
