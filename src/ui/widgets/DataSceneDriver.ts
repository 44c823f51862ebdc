import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ResMgr } from '../../core/res/ResMgr';
import { ResPath } from '../../core/res/ResPath';
import { assetFolders } from '../../core/settings';
import { TickMgr } from '../../core/time/TickMgr';
import { Asset } from '../../engine/assets/Asset';
import { field } from '../../engine/fields';
import type { BoundHandler } from '../../engine/input/BoundHandler';
import { port } from '../../engine/port';

/** Loads a file of skill and scene data; the battle fills it. */
export const sceneData = port({ load: (_path: string): void => {} });

/** Drives a scene that stands alone, without the game's main component. */
@RegisterClass('DataSceneDriver')
export class DataSceneDriver extends BaseComponent {
  /** All of one bundle. */
  @field preloadPaths: string[] = [];
  @field loadedHandler?: BoundHandler;

  override start(): void {
    const bundle = assetFolders.game.slice(0, -1);
    const gate = globalThis.$readyGate;
    if (gate) gate(() => ResMgr.resInstance.loadBundle(bundle, () => this.preload()));
    else this.preload();
  }

  preload(): void {
    ResMgr.resInstance.loadMulti(this.preloadPaths, Asset, (_error, assets) => {
      if (!assets) return;
      ResMgr.resInstance.addRefs(assets);
      this.onPreloaded(assets);
    });
  }

  onPreloaded(assets: readonly Asset[]): void {
    ResMgr.resInstance.decRefs(assets);
    sceneData.load(ResPath.dataPath('data'));
  }

  /** For the scene's own loads. */
  loadEnd(assets: readonly Asset[]): void {
    ResMgr.resInstance.decRefs(assets);
    this.loadedHandler?.emit();
  }

  override update(dt: number): void {
    TickMgr.Ins.tick(dt);
  }

  override lateUpdate(dt: number): void {
    TickMgr.Ins.lateTick(dt);
  }
}
