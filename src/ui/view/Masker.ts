import { EaseType } from '../../core/enums/EaseType';
import { EventDispatcher } from '../../core/events/EventDispatcher';
import { TouchEventType } from '../../core/events/TouchEventType';
import { SpriteFrame } from '../../engine/assets/SpriteFrame';
import { Color } from '../../engine/Color';
import { InputBlocker } from '../../engine/components/InputBlocker';
import { Widget } from '../../engine/components/Widget';
import { Node } from '../../engine/Node';
import { ColorUtil } from '../common/button/ColorUtil';
import { DoubleTap } from '../widgets/DoubleTap';
import { GameSprite } from '../widgets/GameSprite';
import { FadeTransition } from './transitions/FadeTransition';

/** Higher than its layer, for screens that are moved or shaken. */
const OVERHANG = { top: -200, bottom: -100 };

/** The dark behind a view. It takes every touch and tells of it by `TouchEventType`. */
export class Masker extends EventDispatcher {
  private readonly node = new Node('dark');
  private readonly fade = this.node.addComponent(FadeTransition);
  private readonly picture = this.node.addComponent(GameSprite);
  private _active = false;

  constructor(
    private readonly view: { readonly parent?: Node; readonly root?: Node },
    alpha = 0.75,
  ) {
    super();
    this.fade.openEase = EaseType.Linear;
    this.fade.closeEase = EaseType.Linear;
    this.alpha = alpha;
    this.node.opacity = 0;
    this.node.addComponent(InputBlocker);
    Object.assign(this.node.addComponent(Widget), { left: 0, right: 0, ...OVERHANG });
    this.node.on('touch-start', touch => this.tell(TouchEventType.TouchStart, touch));
    this.node.on('touch-end', touch => this.tell(TouchEventType.TouchEnd, touch));
    this.node.on('touch-cancel', touch => this.tell(TouchEventType.TouchCancel, touch));
  }

  /** 0 to 1. It counts twice, for the black and for its node: at 0.75 nearly half of the light comes through. */
  get alpha(): number {
    return this.fade.toAlpha;
  }

  set alpha(value: number) {
    const alpha = Math.min(1, Math.max(0, value));
    if (this.picture.frame && alpha === this.alpha) return;
    this.fade.toAlpha = alpha;
    this.picture.frame = new SpriteFrame(ColorUtil.solidTexture(1, 1, new Color(0, 0, 0, 255 * alpha)));
    if (this._active && !this.fade.isPlaying) this.fade.finishNow();
  }

  /** Seconds, for either way. */
  get fadeTime(): number {
    return this.fade.openDuration;
  }

  set fadeTime(seconds: number) {
    this.fade.openDuration = seconds;
    this.fade.closeDuration = seconds;
  }

  get active(): boolean {
    return this._active;
  }

  set active(active: boolean) {
    if (active) this.place();
    if (this._active === active) return;
    this._active = active;
    DoubleTap.Ins.noteNews();
    if (active) {
      this.fade.doOpen(() => this.emit(TouchEventType.ShowDone));
    } else {
      this.fade.doClose(() => {
        this.node.removeFromParent();
        this.emit(TouchEventType.HideDone);
      });
    }
  }

  /** Directly below its view, or above everything while the view has no root yet. */
  place(): void {
    const { parent, root } = this.view;
    if (!parent) return;
    parent.addChild(this.node);
    if (root?.parent === parent) this.node.siblingIndex = root.siblingIndex;
    this.node.getComponent(Widget)!.align();
  }

  dispose(): void {
    this.offAll();
    this.fade.stop();
    this.node.destroy();
  }

  private tell(type: TouchEventType, touch: unknown): void {
    if (this._active) this.emit(type, touch);
  }
}
