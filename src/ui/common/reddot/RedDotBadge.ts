import { RegisterClass } from '../../../core/base/RegisterClass';
import type { PoolObject } from '../../../core/pool/ObjectPool';
import { ResPath } from '../../../core/res/ResPath';
import type { Label } from '../../../engine/components/Label';
import { Node } from '../../../engine/Node';
import { UIMgr } from '../../view/UIMgr';
import { GameLabel } from '../../widgets/GameLabel';
import { GameSprite } from '../../widgets/GameSprite';

export enum RedDotBadgeStyle {
  /** A plain dot. */
  Simple = 0,
  /** With the count on it. */
  HasNum = 1,
}

const pictures: Record<RedDotBadgeStyle, string> = {
  [RedDotBadgeStyle.Simple]: 'red_dot',
  [RedDotBadgeStyle.HasNum]: 'red_dot_num',
};

/** A red dot: one of its own that hangs under a node, or the one that a view has in its prefab. `RedDotMgr` makes it. */
@RegisterClass('RedDotBadge')
export class RedDotBadge implements PoolObject {
  /** Also what prefabs call a dot of their own. */
  static readonly NodeName = 'redDot';

  readonly root = new Node(RedDotBadge.NodeName);
  private readonly _img = this.root.addComponent(GameSprite);
  private _label?: GameLabel;
  private boundSprite?: GameSprite;
  private boundLabel?: Label;
  private _badgeText = '';
  private _active = false;

  setBadgeStyle(style = RedDotBadgeStyle.Simple): void {
    const hasNum = style === RedDotBadgeStyle.HasNum;
    if (hasNum) {
      this._label ??= this.makeLabel();
      this._label.source = ResPath.fontPath('red_dot.fnt');
    }
    if (this._label) this._label.node.active = hasNum;
    this._img.source = ResPath.commonPath(pictures[style]);
    this.active = false;
  }

  /** From now on it shows and hides the view's own dot. */
  bindBadge(sprite: GameSprite, label?: Label): void {
    this.boundSprite = sprite;
    this.boundLabel = label;
    this.active = false;
  }

  get badgeText(): string {
    return this._badgeText;
  }

  set badgeText(text: string) {
    this._badgeText = text;
    if (this._label) this._label.string = text;
    if (this.boundLabel) this.boundLabel.string = text;
  }

  get active(): boolean {
    return this._active;
  }

  set active(active: boolean) {
    this._active = active;
    this.root.active = active && !this.boundSprite;
    if (this.boundSprite) this.boundSprite.node.active = active;
    if (this.boundLabel) this.boundLabel.node.active = active;
  }

  setParent(node: Node | undefined): void {
    if (this.root.parent !== node) this.root.parent = node;
  }

  /** The view that it was in has closed. */
  get isLost(): boolean {
    const { node } = this.boundSprite ?? this._img;
    return !node.isValid || !UIMgr.Ins.isUnderRoot(node);
  }

  /** Its own node may have gone with the view. */
  get isReusable(): boolean {
    return this.boundSprite !== undefined || !this.isLost;
  }

  impl(): void {}

  recover(): void {
    this.setParent(undefined);
    this._img.setMaterial(0, undefined);
    this._img.clear();
    // The next one may be a plain dot, which would hold the font for nothing.
    if (this._label) Object.assign(this._label, { source: '', font: undefined });
    this.active = false;
    this.boundSprite?.setMaterial(0, undefined);
    this.boundSprite = undefined;
    this.boundLabel = undefined;
    this.root.position = { x: 0, y: 0, z: 0 };
    this.root.setScale(1);
    this.badgeText = '';
  }

  private makeLabel(): GameLabel {
    const node = new Node('redDotNum');
    const label = node.addComponent(GameLabel);
    label.fontSize = 18;
    Object.assign(label, { bold: true, overflow: 'shrink', wrap: false, horizontalAlign: 'center' });
    node.setSize(24, 24);
    this.root.addChild(node);
    return label;
  }
}
