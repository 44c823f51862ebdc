import { NodePoolMgr } from '../../../core/pool/NodePoolMgr';
import type { NodePoolType } from '../../../core/pool/NodePoolType';
import type { Prefab } from '../../../engine/assets/Prefab';
import { field } from '../../../engine/fields';
import { instantiate } from '../../../engine/instantiate';
import type { PointLike } from '../../../engine/math';
import type { Node } from '../../../engine/Node';
import { BattleSceneComponent } from '../scene/BattleSceneComponent';
import { RisingText, type TextLook } from './RisingText';

interface Waiting {
  text: string;
  look: TextLook;
  x: number;
  y: number;
}

/** Of a text, with some space around it. */
const WIDTH = 100;
const HEIGHT = 36;

/** Above the texts that rise there already. */
function freeHeight({ children }: Node, x: number, y: number): number {
  const inWay = children.filter(text => text.opacity > 0 && Math.abs(text.x - x) < WIDTH).sort((a, b) => a.y - b.y);
  return inWay.reduce((height, text) => (Math.abs(text.y - height) < HEIGHT ? text.y + HEIGHT : height), y);
}

/** Texts that rise over units. Of many that come at once one follows the other, so that each can be read. */
export abstract class RisingTextLayer extends BattleSceneComponent {
  /** Holds the texts. */
  @field container?: Node;
  @field textPrefab?: Prefab;
  /** Seconds at speed 1 between one text and the next. */
  @field interval = 0.1;

  protected abstract readonly poolType: NodePoolType;
  /** How far above its unit a text begins. */
  protected abstract readonly height: number;

  private queue: Waiting[] = [];
  private wait = 0;
  private readonly free: Node[] = [];
  private started = 0;

  protected add(text: string, look: TextLook, { x, y }: PointLike): void {
    this.queue.push({ text, look, x, y });
  }

  override update(dt: number): void {
    if (!this.queue.length && this.wait <= 0) return;
    this.wait -= dt * this.speed;
    if (this.wait > 0) return;
    const next = this.queue.shift();
    this.wait = next ? this.wait + this.interval : 0;
    if (next && this.container) this.showNext(next, this.container);
  }

  private showNext({ text, look, x, y }: Waiting, container: Node): void {
    const node = this.takeNode(container);
    const rising = node?.getComponent(RisingText);
    if (!node || !rising) return;
    node.zIndex = ++this.started;
    rising.show(text, look);
    rising.rise(x, freeHeight(container, x, y + this.height), this.speed, look.size ?? 1, () => this.putNode(node));
    node.opacity = 255;
  }

  private takeNode(container: Node): Node | undefined {
    const free = this.free.pop();
    if (free) return free;
    const node = NodePoolMgr.Ins.get(this.poolType) ?? (this.textPrefab && instantiate(this.textPrefab));
    if (!node) return undefined;
    node.opacity = 0;
    container.addChild(node);
    return node;
  }

  private putNode(node: Node): void {
    node.opacity = 0;
    this.free.push(node);
  }

  // What was to be told is over when the player looks away, and for the next battle.

  override onEnter(): void {
    this.reset();
  }

  override onExit(): void {
    this.reset();
  }

  override setSilent(silent: boolean): void {
    if (silent !== this.silent) this.reset();
    super.setSilent(silent);
  }

  override reset(): void {
    this.queue = [];
    this.wait = 0;
  }

  /** Texts that still rise come back by themselves. */
  override clear(): void {
    this.reset();
    for (const node of this.free.splice(0)) NodePoolMgr.Ins.put(this.poolType, node);
  }
}
