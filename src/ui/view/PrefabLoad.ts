import { ResMgr } from '../../core/res/ResMgr';
import { Prefab } from '../../engine/assets/Prefab';
import type { Done } from '../../engine/drivers';
import { Gloamix } from '../widgets/Gloamix';

/** A view's prefab on its way. Meanwhile buttons do nothing, so every end counts: failed and cancelled loads too. */
export class PrefabLoad {
  private id = 0;

  get isRunning(): boolean {
    return this.id > 0;
  }

  start(path: string, done: Done<Prefab>, stopsButtons = true): void {
    if (stopsButtons) Gloamix.Ins.beginLoading(this);
    this.id = ResMgr.resInstance.load(path, Prefab, (error, prefab) => {
      this.end();
      done(error, prefab);
    });
  }

  cancel(): void {
    ResMgr.resInstance.cancelLoad(this.id);
    this.end();
  }

  private end(): void {
    this.id = 0;
    Gloamix.Ins.endLoading(this);
  }
}
