import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { type Tween, tween } from '../../../engine/tween';
import { Side } from '../../../ui/clips/Side';
import type { BattleUnitInfo } from '../../BattleUnitInfo';
import type { BuffIconList } from '../hud/BuffIconList';
import { tweenBar } from '../stage/ClipPosUtil';

/** Life, shield and anger above a unit. */
@RegisterClass('UnitHeadBar')
export class UnitHeadBar extends BaseComponent {
  /** Life of units on the left, and of those on the right. */
  @field hpLine?: Node;
  @field hpLineRight?: Node;
  /** Shows for a moment what was lost. */
  @field hpBg?: Node;
  @field shieldLine?: Node;
  @field angerLine?: Node;
  @field angerBg?: Node;
  @field buffIcons?: BuffIconList;
  @field hpWidth = 78;
  @field angerWidth = 78;
  /** Changes are not animated. */
  skipping = false;

  private isNew = true;
  private hpTween?: Tween<Node>;
  private angerTween?: Tween<Node>;
  private fade?: Tween<Node>;

  refresh({ side, life, lifeMax, shield, anger, angerMax, buffs }: BattleUnitInfo): void {
    const { hpLine, hpLineRight, hpBg, hpWidth, shieldLine, angerLine, angerBg, angerWidth } = this;
    const isLeft = side === Side.Left;
    const widthOf = (value: number, most: number, full: number) =>
      most > 0 ? Math.min(full, Math.floor((Math.max(0, value) * full) / most)) : 0;
    if (hpLine) hpLine.active = isLeft;
    if (hpLineRight) hpLineRight.active = !isLeft;
    this.hpTween = this.show(isLeft ? hpLine : hpLineRight, hpBg, widthOf(life, lifeMax, hpWidth), this.hpTween);
    if (shieldLine) shieldLine.width = widthOf(shield, lifeMax, hpWidth);
    this.angerTween = this.show(angerLine, angerBg, widthOf(anger, angerMax, angerWidth), this.angerTween);
    this.buffIcons?.refresh(buffs);
    this.isNew = false;
  }

  private show(bar: Node | undefined, trail: Node | undefined, width: number, running?: Tween<Node>) {
    if (!bar || !trail) return undefined;
    if (!this.isNew && !this.skipping) return tweenBar(bar, trail, width, running);
    running?.stop();
    bar.width = width;
    trail.width = width;
    return undefined;
  }

  fadeOut(): void {
    this.stopFade();
    this.fade = tween(this.node).to(0.5, { opacity: 0 }).start();
  }

  stopFade(): void {
    this.fade?.stop();
    this.fade = undefined;
  }

  reset(): void {
    this.isNew = true;
    this.hpTween?.stop();
    this.angerTween?.stop();
    this.stopFade();
  }

  clear(): void {
    this.reset();
    this.skipping = false;
  }

  impl(): void {
    this.node.active = true;
  }

  recover(): void {
    this.clear();
    this.node.active = false;
  }
}
