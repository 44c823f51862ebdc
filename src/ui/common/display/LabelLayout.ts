import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { NodeFinder } from '../../../core/res/NodeFinder';
import type { Prefab } from '../../../engine/assets/Prefab';
import { Layout } from '../../../engine/components/Layout';
import { Sprite } from '../../../engine/components/Sprite';
import { field } from '../../../engine/fields';
import { instantiate } from '../../../engine/instantiate';
import { Node } from '../../../engine/Node';
import { HeldAsset } from '../../widgets/HeldAsset';

/** Writes a text in pictures, one a character. */
@RegisterClass('LabelLayout')
export class LabelLayout extends BaseComponent {
  private _Prefab?: Prefab;
  private _Label = '';
  private _Spacing = 0;
  private readonly held = new HeldAsset<Prefab>(this);
  private finder?: NodeFinder;
  private readonly sprites: Sprite[] = [];
  private layout?: Layout;

  override get requires() {
    return [Layout];
  }

  /** Has a sprite for each character, named by it. */
  @field
  get Prefab(): Prefab | undefined {
    return this._Prefab;
  }

  set Prefab(prefab: Prefab | undefined) {
    this._Prefab = prefab;
    if (this.layout) this.usePrefab();
  }

  @field
  get Label(): string {
    return this._Label;
  }

  set Label(label: string) {
    this._Label = label;
    this.draw();
  }

  /** Between two characters. */
  @field
  get Spacing(): number {
    return this._Spacing;
  }

  set Spacing(spacing: number) {
    this._Spacing = spacing;
    if (this.layout) this.layout.spacingX = spacing;
  }

  override onLoad(): void {
    super.onLoad();
    this.layout = this.getComponent(Layout)!;
    Object.assign(this.layout, { type: 'horizontal', resizeMode: 'container', spacingX: this._Spacing });
    this.usePrefab();
  }

  override onDestroy(): void {
    this.held.set(undefined);
    this.finder?.dispose();
    super.onDestroy();
  }

  private usePrefab(): void {
    this.held.set(this._Prefab);
    this.finder?.dispose();
    this.finder = this._Prefab && new NodeFinder(instantiate(this._Prefab), true, true);
    this.draw();
  }

  private draw(): void {
    if (!this.layout) return;
    const characters = this.finder ? [...this._Label] : [];
    while (this.sprites.length < characters.length) this.sprites.push(this.addSprite());
    this.sprites.forEach((sprite, i) => {
      const character = characters[i];
      sprite.node.active = character !== undefined;
      if (!character) return;
      sprite.node.name = character;
      sprite.frame = this.finder!.getComp(character, Sprite)?.frame;
    });
  }

  private addSprite(): Sprite {
    const node = new Node();
    node.isGenerated = true;
    this.node.addChild(node);
    return node.addComponent(Sprite);
  }
}
