import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import type { Node } from '../../../engine/Node';
import type { EffectLayer } from '../../../ui/clips/EffectLayer';
import type { BattleUnitInfo } from '../../BattleUnitInfo';

/**
 * Shows one unit of a battle. It draws what the `updateFlags` of the unit name, and clears each flag that it has dealt
 * with. This one shows nothing.
 */
@RegisterClass('UnitView')
export class UnitView extends BaseComponent {
  speed = 1;
  private info?: BattleUnitInfo;
  private _silent = false;

  getData(): BattleUnitInfo | undefined {
    return this.info;
  }

  setData(info: BattleUnitInfo): void {
    this.info = info;
    this.refresh();
  }

  /** Nobody watches: actions wait until somebody does. */
  get silent(): boolean {
    return this._silent;
  }

  set silent(silent: boolean) {
    if (this._silent === silent) return;
    this._silent = silent;
    this.onSilentChanged();
  }

  /** Of the stage. */
  setSpeed(speed: number): void {
    this.speed = speed;
    this.onSpeedChanged();
  }

  override onEnable(): void {
    super.onEnable();
    this.onEnter();
    this.refresh();
  }

  override onDisable(): void {
    super.onDisable();
    this.onExit();
  }

  private refresh(): void {
    if (this.info && this.isLive) this.applyUpdate(this.info);
  }

  // ---------------------------------------------------------------- for subclasses

  protected onEnter(): void {}
  protected onExit(): void {}
  protected applyUpdate(_info: BattleUnitInfo): void {}
  protected onSilentChanged(): void {}
  protected onSpeedChanged(): void {}

  /** Whether it can be seen already. */
  get isDressed(): boolean {
    return true;
  }
  /** Once: what belongs above all units, such as the life bar, goes there. */
  attachInfo(_infoLayer: Node): void {}
  /** "idle", "run", "hit", or an animation that plays once. */
  tigger(_action: string, _speed = 1, _force = false, _mix = 0): void {}
  playHit(action: string, speed = 1, force = false, mix = 0): void {
    this.tigger(action, speed, force, mix);
  }
  appearRun(): void {
    this.tigger('run', 1, true, 0);
  }
  /** Once for each death. */
  die(_effects?: EffectLayer): void {}
  /** Nothing of its death is to be seen any more. */
  get deathDone(): boolean {
    return true;
  }
  revive(): void {}
  play(): void {}
  pause(): void {}
  /** For the next battle of the same units. */
  reset(): void {}
  clear(): void {}
}
