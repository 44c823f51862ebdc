import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import type { GameLabel } from '../../../ui/widgets/GameLabel';
import type { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { QualifyingTierModel } from '../QualifyingTierModel';
import type { QualifyingStarItem } from './QualifyingStarItem';

/** All other emblems come in once and stay. */
const SHINING = 'idle8';
/** Where stars stand, by their distance from the middle. */
const ARC = [0, -10, -25];

/** A tier of the season war: its emblem, its name and its stars. Beyond five there is one with their number. */
@RegisterClass('QualifyingTierBadge')
export class QualifyingTierBadge extends BaseComponent {
  @field emblem!: SpinePlayer;
  /** What belongs to the emblem as it stands there. Each of them may be missing. */
  @field plate?: Node;
  @field nameTxt?: GameLabel;
  @field starRow?: Node;
  @field stars: QualifyingStarItem[] = [];
  @field starNum?: GameLabel;
  /** In an arc, with the number below them. Else a single star stands beside the number. */
  @field isArc = true;
  private _level = 0;
  /** Ends the change from one emblem to another. */
  private endChange?: () => void;

  get level(): number {
    return this._level;
  }

  /** 0 shows nothing. */
  set level(level: number) {
    this._level = level;
    this.stopChange();
    this.draw();
  }

  private draw(): void {
    const tier = QualifyingTierModel.getTier(this.level);
    this.emblem.node.active = tier !== undefined;
    if (this.nameTxt) this.nameTxt.string = tier?.tierName ?? '';
    if (tier) {
      this.emblem.source = ResPath.spinePath('tier_emblem');
      this.emblem.play(tier.badgeAnim, tier.badgeAnim === SHINING);
    }
    this.drawStars(tier?.stars ?? 0, QualifyingTierModel.getGroupMaxStars(this.level));
  }

  private drawStars(stars: number, most: number): void {
    const { starRow, starNum, isArc } = this;
    if (!starRow || !starNum) return;
    const isMany = stars > this.stars.length;
    const count = isMany && !isArc ? 1 : Math.min(Math.max(stars, most), this.stars.length);
    starRow.active = most > 0;
    starNum.node.active = isMany;
    starNum.string = `x${stars}`;
    this.stars.forEach((star, i) => {
      star.node.active = i < count;
      const distance = Math.floor(Math.abs(i - (count - 1) / 2));
      star.data = { active: i < stars, y: isArc ? ARC[distance]! : 0 };
    });
  }

  /** Below the same emblem: a star comes or goes. */
  changeTo(level: number): void {
    const [before = 0, after = 0] = [this.level, level].map(each => QualifyingTierModel.getTier(each)?.stars);
    this.level = level;
    const star = this.stars[Math.min(before, after) % this.stars.length];
    if (before !== after && star?.node.active) star.change(after > before);
  }

  /** A new emblem comes in. The one that is lost goes back to where it came from. */
  playTierChange(from: number, to: number, onEnd: () => void): void {
    this.showRest(false);
    const end = () => {
      this.level = to;
      onEnd();
    };
    const isPromoted = from < to;
    const animation = QualifyingTierModel.getTier(isPromoted ? to : from)?.badgeAnim ?? '';
    if (isPromoted) this.emblem.playOnce(animation, end);
    else if (this.emblem.isLoading) this.emblem.setReadyCallback(() => this.playBack(animation, end));
    else this.playBack(animation, end);
  }

  /** The skeleton doesn't tell when it is back at the beginning. */
  private playBack(animation: string, end: () => void): void {
    const entry = this.emblem.setAnimation(0, animation);
    if (entry) entry.trackTime = entry.duration;
    this.emblem.timeScale = -1;
    this.endChange = end;
    this.scheduleOnce(end, entry?.duration);
  }

  private stopChange(): void {
    this.emblem.timeScale = 1;
    this.emblem.setCompletionListener(undefined);
    this.emblem.clearReadyCallback();
    if (this.endChange) this.unschedule(this.endChange);
    this.endChange = undefined;
    this.showRest(true);
  }

  private showRest(isShown: boolean): void {
    for (const part of [this.plate, this.nameTxt?.node, this.starRow]) if (part) part.active = isShown;
  }

  override onDisable(): void {
    super.onDisable();
    this.stopChange();
  }
}
