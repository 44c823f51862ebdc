import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import type { GameSprite } from '../../widgets/GameSprite';

/** What is hidden in the tomb, by the kind of its cells. */
const pictures: Readonly<Record<number, readonly [path: string, scale: number]>> = {
  1: ['shuzhi/mine/chest', 0.5],
  2: ['shuzhi/mine/bomb', 0.5],
  3: ['shuzhi/mine/boss_sign', 1],
};

/** How much of one kind is left in the tomb. */
@RegisterClass('MineUseItem')
export class MineUseItem extends BaseComponent {
  @field icon!: GameSprite;
  @field lb_use!: Label;

  set data({ kind, numDesc }: { kind: number; numDesc: string }) {
    const [path, scale] = pictures[kind] ?? [];
    if (path) Object.assign(this.icon, { source: path, scale });
    this.lb_use.string = numDesc;
  }
}
