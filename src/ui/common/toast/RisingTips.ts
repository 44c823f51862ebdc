import { EaseType } from '../../../core/enums/EaseType';
import { Easing } from '../../../core/math/Easing';
import type { PoolObject } from '../../../core/pool/ObjectPool';
import { PoolMgr } from '../../../core/pool/PoolMgr';
import { TimerMgr } from '../../../core/time/TimerMgr';
import type { PointLike } from '../../../engine/math';
import type { Node } from '../../../engine/Node';
import { stopTweens, tween } from '../../../engine/tween';

/** One line. It is built when it is first needed, and again when the screen that it hung on took it along. */
export abstract class RisingTip implements PoolObject {
  root!: Node;
  /** How far it rises. */
  toY = 0;
  scale = 1;

  protected abstract build(): Node;

  impl(): void {
    this.scale = 1;
    if (!this.root?.isValid) this.root = this.build();
  }

  recover(): void {
    stopTweens(this.root);
    this.root.removeFromParent();
  }
}

/** Seconds. */
const APPEAR_TIME = 0.25;
const FADE_TIME = 0.25;
/** Between two starts, at least. */
const START_GAP = 0.14;

/** Short lines that rise over a screen until they are gone, one shortly after the other. */
export abstract class RisingTips<Tip extends RisingTip> {
  private readonly _nodes = new Set<Tip>();
  private readonly _waits: Tip[] = [];
  private _timer = 0;

  /** Seconds for which a line can be read. */
  constructor(private readonly holdTime: number) {}

  /** For the screen that closes. */
  clear(): void {
    TimerMgr.Ins.remove(this._timer);
    this._timer = 0;
    for (const tip of [...this._waits.splice(0), ...this._nodes]) PoolMgr.Ins.recover(tip);
    this._nodes.clear();
  }

  /** Begins at a world position. */
  protected fly(tip: Tip, parent: Node, position: PointLike): void {
    tip.root.position = parent.toLocal(position);
    parent.addChild(tip.root);
    this.play(tip);
  }

  private play(tip: Tip): void {
    if (this._timer) {
      tip.root.active = false;
      this._waits.push(tip);
      return;
    }
    this.rise(tip);
    this._timer = TimerMgr.Ins.once(START_GAP, () => {
      this._timer = 0;
      const next = this._waits.shift();
      if (next) this.play(next);
    });
  }

  private rise(tip: Tip): void {
    const { root, toY, scale } = tip;
    root.setScale(0);
    root.opacity = 255;
    root.active = true;
    this._nodes.add(tip);
    tween(root)
      .parallel(
        tween(root).by(APPEAR_TIME + this.holdTime + FADE_TIME, { y: toY }, Easing.tweenOpts(EaseType.OutSine)),
        tween(root)
          .to(APPEAR_TIME, { scale }, Easing.tweenOpts(EaseType.OutBack))
          .delay(this.holdTime)
          .to(FADE_TIME, { opacity: 0 }),
      )
      .call(() => {
        this._nodes.delete(tip);
        PoolMgr.Ins.recover(tip);
      })
      .start();
  }
}
