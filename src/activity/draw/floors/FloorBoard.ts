import type { Thing } from '../../../bag/item/ItemTable';
import { ResPath } from '../../../core/res/ResPath';
import { NumFormat } from '../../../core/text/NumFormat';
import { instantiate } from '../../../engine/instantiate';
import type { Node } from '../../../engine/Node';
import { stopTweens, tween } from '../../../engine/tween';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { NodePanel } from '../../../ui/view/NodePanel';
import { BoardGrid } from '../../../ui/widgets/BoardGrid';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { FloorCellItem } from './FloorCellItem';
import { type FloorData, FloorType } from './floorDraw';
import type { FloorLook } from './floorLooks';

/** The cells of a floor. What was in one flies to the button with all rewards; the next floor comes from above. */
export class FloorBoard extends NodePanel {
  private readonly floors = this.g('floors');
  private readonly grids = ['floor', 'nextFloor'].map(name => this.c(name, BoardGrid));
  private readonly effects = this.g('effects');
  private readonly burst = this.g('burst');
  private readonly prize = this.g('prize');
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
    const burst = this.take(this.burst);
    burst.setPosition(at.x + x, at.y + y);
    burst.getComponent(SpinePlayer)!.playOnce(this.look.tiers[type - 1]!.breaks, () => {
      burst.active = false;
      if (thing) this.fly(thing, at, this.effects.toLocal(goal.toWorld()), onArrived);
    });
  }

  private fly(
    [kind, code, num]: Thing,
    { x, y }: { x: number; y: number },
    goal: { x: number; y: number },
    end: () => void,
  ) {
    const prize = this.take(this.prize);
    prize.getComponentsInChildren(GameSprite)[0]!.source = EntityFactory.Ins.createByType(kind, code)?.icon ?? '';
    prize.getComponentsInChildren(GameLabel)[0]!.string = NumFormat.formatNum(num, 'x');
    prize.setPosition(x, y);
    prize.setScale(0);
    tween(prize)
      .to(0.2, { scale: 0.5 })
      .to(0.15, { y: y + 10, scale: 1 })
      .to(0.15, { y })
      .to(0.15, { y: y - 10 })
      .to(0.15, { y })
      .to(0.3, { x: goal.x, y: goal.y, scale: 0.3 }, { easing: 'cubicIn' })
      .call(() => {
        prize.active = false;
        end();
      })
      .start();
  }

  /** A copy that is free, or a new one. */
  private take(template: Node): Node {
    const isFree = (node: Node) => node !== template && node.name === template.name && !node.active;
    const free = this.effects.children.find(isFree) ?? instantiate(template);
    this.effects.addChild(free);
    free.active = true;
    return free;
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
    for (const node of this.effects.children) {
      stopTweens(node);
      node.getComponent(SpinePlayer)?.setCompletionListener(undefined);
      node.active = false;
    }
    for (const node of [this.floors, this.gateLayer]) stopTweens(node);
    this.gate.setCompletionListener(undefined);
    this.gateLayer.active = false;
    this.floors.y = 0;
  }
}
