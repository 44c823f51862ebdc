import { BuffKind } from '../../../../data/BuffKind';
import { EffectGroup } from '../../../../ui/clips/EffectGroup';
import type { EffectLayer } from '../../../../ui/clips/EffectLayer';
import { ViewUpdateFlag } from '../../../BattleViewEnum';
import { BuffViewInfo } from '../../../BuffViewInfo';
import type { HeroUnitView } from '../HeroUnitView';

/** Seconds until a unit lies on the ground. */
export const FALL_TIME = 0.5;

/** Shown on a body that stays. */
const DEATH_MARK = 10000;

/** How a unit leaves that has died. It goes on by `update`, until it is `done`. */
export abstract class ExitVisual extends EffectGroup {
  protected unit?: HeroUnitView;
  /** Seconds until `next`. */
  private left = 0;
  private next?: () => void;

  start(unit: HeroUnitView, effects?: EffectLayer): void {
    this.unit = unit;
    this.bind(unit, effects);
    this.begin(unit);
  }

  protected abstract begin(unit: HeroUnitView): void;

  update(dt: number): void {
    if (!this.playing || this.done) return;
    this.left -= dt * this.speed;
    if (this.left <= 0) this.next?.();
  }

  protected after(seconds: number, next: () => void): void {
    this.left = seconds;
    this.next = next;
  }

  protected end(): void {
    this.done = true;
  }

  /** Falls and lies there, with a mark over it, if it may rise again: true then. */
  protected leaveBody(unit: HeroUnitView): boolean {
    const info = unit.getData();
    if (!info?.buffs.some(({ config, kind }) => (config?.kind ?? kind) === BuffKind.Egg)) return false;
    unit.act('die');
    unit.bar?.fadeOut();
    this.after(FALL_TIME, () => {
      info.buffs = [new BuffViewInfo({ kind: DEATH_MARK, xId: DEATH_MARK })];
      info.updateFlags |= ViewUpdateFlag.BUFF;
      unit.setData(info);
      unit.bar?.showBuffsOnly();
      this.end();
    });
    return true;
  }

  override reset(): void {
    super.reset();
    this.unit = undefined;
    this.next = undefined;
  }
}
