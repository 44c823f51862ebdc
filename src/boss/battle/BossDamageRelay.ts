import { BattleSceneComponent, type FloatText } from '../../battle/view/scene/BattleSceneComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { BossEventType } from '../BossEventType';
import { WorldBossModule } from '../world/WorldBossModule';

/** Tells the strip above a boss battle of each number that rises in it. */
@RegisterClass('BossDamageRelay')
export class BossDamageRelay extends BattleSceneComponent {
  override onFloatText({ entityId, value }: FloatText): void {
    WorldBossModule.Ins.emit(BossEventType.BossDamaged, entityId, value);
  }
}
