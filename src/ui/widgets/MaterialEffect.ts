import { BaseComponent } from '../../core/base/BaseComponent';
import type { Material } from '../../engine/assets/Material';
import { Label } from '../../engine/components/Label';
import { RenderComponent } from '../../engine/components/RenderComponent';
import { Skeleton } from '../../engine/components/Skeleton';
import { Sprite } from '../../engine/components/Sprite';

/** While it is enabled, the pictures, texts and skeletons that its node had at first are drawn in another way. */
export abstract class MaterialEffect extends BaseComponent {
  private renderers: RenderComponent[] = [];

  protected abstract materialOf(renderer: RenderComponent): Material;

  override onLoad(): void {
    super.onLoad();
    this.renderers = this.node
      .getComponentsInChildren(RenderComponent)
      .filter(renderer => renderer instanceof Sprite || renderer instanceof Label || renderer instanceof Skeleton);
  }

  override onEnable(): void {
    super.onEnable();
    for (const renderer of this.renderers) renderer.setMaterial(0, this.materialOf(renderer));
  }

  /** Leaves alone what another effect has taken over meanwhile. */
  override onDisable(): void {
    super.onDisable();
    for (const renderer of this.renderers) {
      if (renderer.getMaterial() === this.materialOf(renderer)) renderer.setMaterial(0, undefined);
    }
  }

  override onDestroy(): void {
    this.renderers = [];
    super.onDestroy();
  }
}
