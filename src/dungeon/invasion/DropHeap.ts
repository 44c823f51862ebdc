import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { PointLike } from '../../engine/math';
import { Node } from '../../engine/Node';
import { stopTweens, tween } from '../../engine/tween';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { EntityList } from '../../net/records/SEntity';
import { GameSprite } from '../../ui/widgets/GameSprite';

/** Seconds. */
const FLIGHT = 0.5;
const SWELL = 0.2;
const SHRINK = 0.1;

const easing = 'circOut';

export const countOf = (list: EntityList | undefined): number =>
  (list?.entities ?? []).reduce((sum, { num }) => sum + Number(num), 0);

/** Things that a run has brought, on the button that takes them. Empty heaps are not seen. */
@RegisterClass('DropHeap')
export class DropHeap extends BaseComponent {
  @field label!: Label;
  /** Over the whole window: here icons fly. */
  @field sky!: Node;
  private readonly icons = new Set<Node>();
  private _count = 0;

  get count(): number {
    return this._count;
  }

  set count(count: number) {
    this._count = Math.max(0, count);
    this.label.string = `x${this._count}`;
    this.node.active = this._count > 0;
  }

  /** The icon of the first one flies there, and then all of them count. */
  receive(list: EntityList | undefined, from: PointLike): void {
    const [first] = list?.entities ?? [];
    if (!first) return;
    const icon = new Node('drop');
    icon.addComponent(GameSprite).source = EntityFactory.Ins.createByType(first.kind, first.code)?.icon ?? '';
    icon.setScale(1.2);
    icon.position = this.sky.toLocal(from);
    this.sky.addChild(icon);
    this.icons.add(icon);
    tween(icon)
      .to(FLIGHT, { position: this.sky.toLocal(this.node.toWorld()), scale: 0.5 }, { easing })
      .call(() => {
        this.drop(icon);
        this.count += countOf(list);
        this.pulse();
      })
      .start();
  }

  private pulse(): void {
    stopTweens(this.node);
    tween(this.node).to(SWELL, { scale: 1.2 }, { easing }).to(SHRINK, { scale: 1 }, { easing }).start();
  }

  /** What still flies arrives nowhere. */
  clear(): void {
    for (const icon of this.icons) this.drop(icon);
  }

  private drop(icon: Node): void {
    this.icons.delete(icon);
    stopTweens(icon);
    icon.destroy();
  }
}
