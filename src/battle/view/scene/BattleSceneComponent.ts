import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import type { PointLike } from '../../../engine/math';
import type { Node } from '../../../engine/Node';
import type { BattleSceneInfo } from '../../BattleSceneInfo';
import type { BattleSideInfo } from '../../BattleSideInfo';
import type { BattleUnitInfo } from '../../BattleUnitInfo';
import { BattleLayerComponent } from './BattleLayerComponent';

/** What rises over a unit when something happens to it. */
export interface FloatText {
  /** Of the result. */
  index: number;
  casterId: number;
  entityId: number;
  /** Where the unit stands. It changes afterwards: copy what has to last. */
  pos: PointLike;
  skillId: number;
  value: number;
  /** Bits by `HitOutcome`. */
  status: number;
  /** `BuffKind` of the buff that did it; 0 for a blow. */
  kind: number;
}

/**
 * A part of the battle's screen besides its units. It hears everything from the `BattleLayerComponent` of its `hud`;
 * subclasses override what they need. They divide the times of their tweens by `speed`.
 */
@RegisterClass('BattleSceneComponent')
export class BattleSceneComponent extends BaseComponent {
  @field hud?: Node;
  /** Of the stage. */
  speed = 1;
  /** Nobody watches: nothing new is shown. */
  silent = false;

  override onLoad(): void {
    super.onLoad();
    this.hud?.getComponent(BattleLayerComponent)?.registerPart(this);
  }

  override onDestroy(): void {
    this.hud?.getComponent(BattleLayerComponent)?.unregisterPart(this);
    super.onDestroy();
  }

  override onEnable(): void {
    super.onEnable();
    this.onEnter();
  }

  override onDisable(): void {
    super.onDisable();
    this.onExit();
  }

  onEnter(): void {}
  onExit(): void {}

  setSpeed(speed: number): void {
    this.speed = speed;
  }

  setSilent(silent: boolean): void {
    this.silent = silent;
  }

  play(): void {}
  pause(): void {}
  /** Round, title and scenery. */
  onSceneInfo(_info: BattleSceneInfo): void {}
  onSideInfo(_sides: readonly BattleSideInfo[]): void {}
  onUnits(_units: readonly BattleUnitInfo[]): void {}
  /** Not while it is silent. */
  onFloatText(_text: FloatText): void {}
  /** The words that come with a buff. `style` is the thousand of the buff's kind. Not while it is silent. */
  addMsg(_text: string, _style: number, _pos: PointLike): void {}
  /** Whose blows are counted; 0 for nobody's. */
  setCombo(_casterId: number, _skillId: number): void {}
  onDead(_entityId: number): void {}
  onBattleEnd(): void {}
  /** For the next battle. */
  reset(): void {}
  clear(): void {}
}
