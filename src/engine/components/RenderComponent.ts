import { builtInMaterial, type Material } from '../assets/Material';
import { Component } from '../Component';
import { Change, markChanged } from '../changes';

/** Shows something at its node. How it is drawn is the display's business. */
export class RenderComponent extends Component {
  private materials: readonly (Material | undefined)[] = none;

  /** Tells the display that there is something new to show. */
  lookChanged(): void {
    if (this.node) markChanged(this.node, Change.Look);
  }

  override onEnable(): void {
    this.lookChanged();
  }

  override onDisable(): void {
    this.lookChanged();
  }

  /** Has nothing to show yet. */
  get isEmpty(): boolean {
    return false;
  }

  getMaterial(slot = 0): Material {
    return this.materials[slot] ?? this.usualMaterial;
  }

  /** Without a material the slot goes back to the usual one. */
  setMaterial(slot: number, material: Material | undefined): void {
    if (this.materials[slot] === material) return;
    const materials = [...this.materials];
    materials[slot] = material;
    this.materials = materials;
    this.lookChanged();
  }

  dropMaterial(material: Material): void {
    this.materials = this.materials.map(own => (own === material ? undefined : own));
    this.lookChanged();
  }

  protected get usualMaterial(): Material {
    return builtInMaterial('sprite');
  }
}

const none: readonly Material[] = [];
