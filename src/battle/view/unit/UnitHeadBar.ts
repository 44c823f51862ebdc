/*
 * Turns a unit's numbers into line widths and shows them above it. `refresh` computes each width
 * with `widthOf`, and `show` either lets a line and its trail glide there or sets both at once.
 * Level, element and the use of anger are read only when the unit's code changes. Visibility has
 * two levels: the opacity of the whole bar, and `bars` alone, without which the buffs remain.
 */
import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { SkillKind } from '../../../data/BattleEnum';
import { ElementSchool } from '../../../data/HeroRace';
import { SkillTable } from '../../../data/tables/SkillTable';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { type Tween, tween } from '../../../engine/tween';
import { Side } from '../../../ui/clips/Side';
import type { GameLabel } from '../../../ui/widgets/GameLabel';
import type { GameSprite } from '../../../ui/widgets/GameSprite';
import type { BattleUnitInfo } from '../../BattleUnitInfo';
import type { BuffViewInfo } from '../../BuffViewInfo';
import type { BuffIconList } from '../hud/BuffIconList';
import { tweenBar } from '../stage/ClipPosUtil';

/** Life, shield, anger, level and buffs above a unit. */
@RegisterClass('UnitHeadBar')
export class UnitHeadBar extends BaseComponent {
  @field levelLabel?: GameLabel;
  @field elementIcon?: GameSprite;
  @field bufflst?: BuffIconList;
  /** All but the buffs. */
  @field bars?: Node;
  /** Life of units on the left, and of those on the right. */
  @field hpLine?: Node;
  @field hpLineRight?: Node;
  /** Shows for a moment what was lost. */
  @field hpBg?: Node;
  @field shieldLine?: Node;
  @field angerLine?: Node;
  @field angerBg?: Node;
  /** Shines as soon as the unit can cast its skill. */
  @field angerFull?: Node;
  @field hpWidth = 78;
  @field angerWidth = 78;
  /** Nobody watches: changes are not animated. */
  skipping = false;

  /**
   * Lets the first `refresh` after a `reset` set its widths at once; a reused bar would otherwise
   * glide there from the last unit's values.
   */
  private isNew = true;
  /**
   * Whose level and element are shown. `reset` puts it to 0, so the next unit with another code
   * goes through `setInfo`.
   */
  private code = 0;
  /** Nobody sees the anger of a unit that has no use for it. */
  private hasAnger = true;
  private hpTween?: Tween<Node>;
  private angerTween?: Tween<Node>;
  private fade?: Tween<Node>;

  refresh(unit: BattleUnitInfo): void {
    const { side, life, lifeMax, shield, anger, angerMax } = unit;
    const { hpLine, hpLineRight, hpBg, hpWidth, shieldLine, angerLine, angerBg, angerFull } = this;
    if (unit.isFake) {
      this.hide();
      return;
    }
    // `showBuffsOnly` has switched the bars off above a body; life brings them back.
    if (this.bars && life > 0) this.bars.active = true;
    const isLeft = side === Side.Left;
    if (hpLine) hpLine.active = isLeft;
    if (hpLineRight) hpLineRight.active = !isLeft;
    // Both life lines share the trail `hpBg`. Life 350 of 1000 gives 27 of 78, rounded down from
    // 27.3.
    this.hpTween = this.show(isLeft ? hpLine : hpLineRight, hpBg, widthOf(life, lifeMax, hpWidth), this.hpTween);
    // Measured against the life, having no maximum of its own: 500 on 1000 life gives 39, and more
    // than 1000 stays at 78.
    if (shieldLine) shieldLine.width = widthOf(shield, lifeMax, hpWidth);
    // Has to come before the anger is drawn, because `setInfo` decides `hasAnger`.
    if (unit.code !== this.code) this.setInfo(unit);
    if (this.hasAnger) {
      const width = widthOf(anger, angerMax, this.angerWidth);
      this.angerTween = this.show(angerLine, angerBg, width, this.angerTween);
    }
    // Without the test for `angerMax` a unit with 0 of 0 would count as full.
    if (angerFull) angerFull.active = this.hasAnger && !this.skipping && angerMax > 0 && anger >= angerMax;
    // Only now, since both calls of `show` above still ask for it.
    this.isNew = false;
  }

  /**
   * Returns the tween to keep, so that the next call can pass it on or stop it; nothing when the
   * widths were simply set.
   */
  private show(bar: Node | undefined, trail: Node | undefined, width: number, running?: Tween<Node>) {
    if (!bar || !trail) return undefined;
    if (!this.isNew && !this.skipping) return tweenBar(bar, trail, width, running);
    // A tween still running would overwrite the widths set below.
    running?.stop();
    bar.width = width;
    trail.width = width;
    return undefined;
  }

  private setInfo({ code, level, element, skills }: BattleUnitInfo): void {
    this.code = code;
    // One skill of kind Action is enough; ids without a row don't count.
    this.hasAnger = skills.some(id => SkillTable.get(id)?.skillType === SkillKind.Action);
    for (const line of [this.angerLine, this.angerBg]) if (line) line.active = this.hasAnger;
    if (this.levelLabel) this.levelLabel.string = level > 0 ? String(level) : '';
    if (this.elementIcon) this.elementIcon.source = ElementSchool[element]?.smallIcon ?? '';
  }

  setBuffs(buffs: readonly BuffViewInfo[]): void {
    this.bufflst?.refresh(buffs);
  }

  // ---------------------------------------------------------------- coming and going

  fadeOut(): void {
    this.stopFade();
    this.fade = tween(this.node).to(0.5, { opacity: 0 }).start();
  }

  stopFade(): void {
    this.fade?.stop();
    this.fade = undefined;
  }

  appear(): void {
    // A fade still running would pull the opacity down again.
    this.stopFade();
    this.node.opacity = 255;
  }

  /** Above a body, until it lives again. */
  showBuffsOnly(): void {
    if (this.bars) this.bars.active = false;
    this.appear();
  }

  hide(): void {
    this.stopFade();
    this.node.opacity = 0;
  }

  reset(): void {
    this.isNew = true;
    this.code = 0;
    if (this.bars) this.bars.active = true;
    this.hpTween?.stop();
    this.angerTween?.stop();
    this.stopFade();
    this.bufflst?.clear();
  }

  clear(): void {
    this.reset();
    // `reset` leaves this alone, because a unit may start anew while still nobody watches.
    this.skipping = false;
  }

  override reuse(): void {
    this.node.active = true;
  }

  override unuse(): void {
    this.clear();
    this.node.active = false;
  }
}

/** Never more than the whole bar. */
const widthOf = (value: number, most: number, full: number) =>
  most > 0 ? Math.min(full, Math.floor((Math.max(0, value) * full) / most)) : 0;
