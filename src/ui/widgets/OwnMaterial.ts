import { BaseComponent } from '../../core/base/BaseComponent';
import { Material, type MaterialValue, type MaterialVariant, variant } from '../../engine/assets/Material';
import { RenderComponent } from '../../engine/components/RenderComponent';

/** While it is enabled, the picture or text of its node is drawn with an effect that has values of its own. */
export abstract class OwnMaterial extends BaseComponent {
  protected renderer?: RenderComponent;
  protected material?: MaterialVariant;

  /** Name of the effect, and what it begins with. */
  protected abstract readonly effect: string;
  protected abstract values(): Record<string, MaterialValue>;

  override onLoad(): void {
    super.onLoad();
    this.renderer = this.getComponent(RenderComponent);
    if (this.renderer) this.material = variant(new Material(this.effect, this.values()), this.renderer);
  }

  override onEnable(): void {
    super.onEnable();
    this.renderer?.setMaterial(0, this.material);
  }

  override onDisable(): void {
    super.onDisable();
    this.renderer?.setMaterial(0, undefined);
  }

  override onDestroy(): void {
    this.material?.destroy();
    super.onDestroy();
  }
}
