import type { BattleUnitInfo } from '../../battle/BattleUnitInfo';
import { BattleLayerComponent } from '../../battle/view/scene/BattleLayerComponent';
import { BattleSceneComponent } from '../../battle/view/scene/BattleSceneComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { BattleCamp } from '../../data/BattleEnum';
import { CanyonModule } from './CanyonModule';
import { CanyonModuleEventType } from './CanyonModuleEventType';

/** Tells when the last enemy of a wave has fallen: there the drops lie. */
@RegisterClass('CanyonDropTracker')
export class CanyonDropTracker extends BattleSceneComponent {
  /** Enemies who stand, by their ids. */
  private enemies = new Map<number, BattleUnitInfo>();

  override onUnits(units: readonly BattleUnitInfo[]): void {
    const standing = units.filter(({ camp, isDead }) => camp === BattleCamp.Defender && !isDead);
    this.enemies = new Map(standing.map(unit => [unit.entityId, unit]));
  }

  override onDead(entityId: number): void {
    const enemy = this.enemies.get(entityId);
    if (!enemy || !this.enemies.delete(entityId) || this.enemies.size) return;
    const place = this.hud?.getComponent(BattleLayerComponent)?.unitLayer?.toWorld(enemy.initPos);
    CanyonModule.Ins.emit(CanyonModuleEventType.WaveCleared, CanyonModule.Ins.info?.waveDrops, place);
  }

  override onBattleEnd(): void {
    this.enemies.clear();
  }

  override clear(): void {
    this.enemies.clear();
  }
}
