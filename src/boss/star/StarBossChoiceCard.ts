import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ListViewEnum } from '../../core/enums/ListViewEnum';
import { type HeroClass, HeroJobInfo } from '../../data/HeroClass';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { PointLike } from '../../engine/math';
import type { Node } from '../../engine/Node';
import { stopTweens, type Tween, tween } from '../../engine/tween';
import type { GameSprite } from '../../ui/widgets/GameSprite';

export interface StarBossChoice {
  name: string;
  image: string;
  /** Who may fight it. */
  classes: readonly HeroClass[];
}

/** From where it flies in. */
const START = { x: 0, y: -310 };

/** One of the three bosses of a day. A tap on it sends `ItemSelected`. */
@RegisterClass('StarBossChoiceCard')
export class StarBossChoiceCard extends BaseComponent {
  @field mark!: Node;
  @field bossImg!: GameSprite;
  @field bossName!: Label;
  @field classes!: Label;
  private _selected = false;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.node, 'touch-end', () => {
      if (!this._selected) this.node.emit(ListViewEnum.ItemSelected, this);
    });
  }

  override onDisable(): void {
    super.onDisable();
    stopTweens(this.node);
  }

  show({ name, image, classes }: StarBossChoice): void {
    this.bossName.string = name;
    this.bossImg.source = image;
    this.classes.string = classes.map(each => HeroJobInfo[each]?.name ?? 'error').join('、');
  }

  get selected(): boolean {
    return this._selected;
  }

  set selected(selected: boolean) {
    this._selected = this.mark.active = selected;
    tween(this.node)
      .to(0.2, { scale: selected ? 1.05 : 1 }, { easing: 'circOut' })
      .start();
  }

  reset(): void {
    stopTweens(this.node);
    this._selected = this.mark.active = false;
    Object.assign(this.node, { ...START, scale: 0, angle: -90, opacity: 100 });
  }

  /** The caller starts it. */
  flyIn({ x, y }: PointLike, delay: number): Tween<Node> {
    return tween(this.node).delay(delay).to(0.5, { x, y, scale: 1, angle: 0, opacity: 255 }, { easing: 'circOut' });
  }

  /** The same the other way round, to some place. */
  flyAway({ x, y }: PointLike): Tween<Node> {
    return tween(this.node).to(0.5, { x, y, scale: 0, angle: -90, opacity: 100 });
  }
}
