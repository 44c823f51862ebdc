import { ResMgr } from '../../core/res/ResMgr';
import type { Asset } from '../../engine/assets/Asset';
import { type Component, ComponentState } from '../../engine/Component';

/**
 * The one counted reference on what somebody shows or plays; it ends when it is set to nothing.
 * A component's begins with `onLoad`: one that was never loaded is not told of its end either.
 */
export class HeldAsset<T extends Asset> {
  private asset?: T;

  constructor(private readonly owner?: Component) {}

  set(asset: T | undefined): void {
    if (this.asset === asset || this.owner?._state === ComponentState.New) return;
    const before = this.asset;
    this.asset = asset;
    ResMgr.resInstance.addRefs(asset);
    ResMgr.resInstance.decRefs(before);
  }
}
