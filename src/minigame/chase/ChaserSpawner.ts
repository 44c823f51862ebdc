import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { PrefabNodePool } from '../../core/pool/PrefabNodePool';
import { ResMgr } from '../../core/res/ResMgr';
import { ResPath } from '../../core/res/ResPath';
import { Prefab } from '../../engine/assets/Prefab';
import { MiniGameEventType } from '../hall/MiniGameEventType';
import { MiniGameModule } from '../hall/MiniGameModule';
import { ChaseGameRules } from './ChaseGameRules';
import { ChaserAIComponent } from './ChaserAIComponent';

/** Seconds from one chaser to the next. */
const GAP = 0.1;

/** Sends chasers when the chase begins, from four places around itself in turn. */
@RegisterClass('ChaserSpawner')
export class ChaserSpawner extends BaseComponent {
  /** Goes on from game to game. */
  private index = 0;

  override onEnable(): void {
    super.onEnable();
    this.listen(MiniGameModule.Ins, MiniGameEventType.ChaseStart, this.begin);
  }

  override onDisable(): void {
    super.onDisable();
    this.unschedule(this.spawn);
  }

  private begin(): void {
    this.schedule(this.spawn, GAP, ChaseGameRules.spawnPerPoint);
  }

  private spawn(): void {
    ResMgr.resInstance.load(ResPath.prefabPath('Chaser'), Prefab, (_error, prefab) => {
      if (!prefab || !this.isLive) return;
      const { x, y, parent } = this.node;
      const place = { x: x + (this.index % 2) * 60 - 30, y: y + Math.floor(this.index / 2) * 60 - 30 };
      this.index = (this.index + 1) % 4;
      const chaser = PrefabNodePool.ins.getNode(prefab, parent, place)!;
      chaser.getComponent(ChaserAIComponent)!.initFSM();
    });
  }
}
