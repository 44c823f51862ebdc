import type { Thing } from '../../../bag/item/ItemTable';
import { ResPath } from '../../../core/res/ResPath';
import type { Node } from '../../../engine/Node';
import { stopTweens, tween } from '../../../engine/tween';
import { NodePanel } from '../../../ui/view/NodePanel';
import { BoardGrid } from '../../../ui/widgets/BoardGrid';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { EffectLayer } from '../../view/EffectLayer';
import { RewardFlights } from '../../view/RewardFlights';
import { FloorCellItem } from './FloorCellItem';
import { type FloorData, FloorType } from './floorDraw';
import type { FloorLook } from './floorLooks';

/** The cells of a floor. What was in one flies to the button with all rewards; the next floor comes from above. */
export class FloorBoard extends NodePanel {
  private readonly floors = this.g('floors');
  private readonly grids = ['floor', 'nextFloor'].map(name => this.c(name, BoardGrid));
  private readonly bursts = this.c('bursts', EffectLayer);
  private readonly flights = this.c('flights', RewardFlights);
  private readonly wayUp = this.g('wayUp');
  private readonly gateLayer = this.g('gateLayer');
  private readonly gate = this.c('gate', SpinePlayer);
  /** Of both floors. */
  private readonly cells: FloorCellItem[][] = [];

  constructor(private readonly look: FloorLook) {
    super();
  }

  protected override onInit(): void {
    for (const grid of this.grids) this.cells.push(grid.cellsAs(FloorCellItem));
  }

  get places(): readonly FloorCellItem[] {
    return this.cells[0]!;
  }

  /** The way to the next floor is open, and the player sees nothing else. */
  get isClimbing(): boolean {
    return this.gateLayer.active;
  }

  /** While the player climbs, it is the floor above that changes. */
  fill({ zMap = [], floorType }: FloorData, delay = 0): void {
    const { closed } = this.look.tiers[(floorType || FloorType.LOW) - 1]!;
    const opened = this.look.opened && ResPath.commonPath(this.look.opened);
    this.cells[this.isClimbing ? 1 : 0]!.forEach((cell, i) => {
      cell.show(zMap[i] ? opened : ResPath.extPath('item', closed), this.isClimbing ? 0 : delay);
    });
  }

  /** Over the cell in which the final reward was. */
  showWayUp({ zMap = [], finalInfo = {} }: FloorData): void {
    const cell = finalInfo.got === 1 ? zMap.indexOf(finalInfo.code ?? 0) : -1;
    this.wayUp.active = cell >= 0;
    if (cell >= 0) this.wayUp.position = this.grids[0]!.pointOf(cell + 1);
  }

  // ---------------------------------------------------------------- an open cell

  /** What was in it flies to `goal`; without a thing it only opens. */
  open(cell: number, type: FloorType, thing: Thing | undefined, goal: Node, onArrived: () => void): void {
    const [x, y] = this.look.offset;
    const at = this.grids[0]!.pointOf(cell + 1);
    const burst = this.bursts.show(cell, undefined, { x: at.x + x, y: at.y + y });
    burst.playOnce(this.look.tiers[type - 1]!.breaks, () => {
      burst.node.active = false;
      if (thing) this.flights.fly([thing], this.bursts.node.toWorld(at), goal.toWorld(), 1, onArrived);
    });
  }

  // ---------------------------------------------------------------- the way up

  /** Calls back when the player stands on the next floor. */
  climb(onArrived: () => void): void {
    this.rest();
    this.wayUp.active = false;
    this.gateLayer.active = true;
    this.gate.play('guanbi2', true, true);
    tween(this.gateLayer)
      .delay(0.3)
      .call(() => this.gate.playOnce('dakai', () => this.gate.play('dakai2', true)))
      .start();
    tween(this.floors)
      .delay(1)
      .to(2, { y: -this.grids[1]!.node.y }, { easing: 'quadInOut' })
      .delay(0.3)
      .call(onArrived)
      .start();
  }

  /** Everything that moves ends here. */
  rest(): void {
    this.bursts.rest();
    this.flights.rest();
    for (const node of [this.floors, this.gateLayer]) stopTweens(node);
    this.gate.setCompletionListener(undefined);
    this.gateLayer.active = false;
    this.floors.y = 0;
  }
}
