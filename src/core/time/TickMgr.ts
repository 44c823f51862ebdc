import { engine } from '../../engine/Engine';
import { reportError } from '../../engine/report';
import { RegisterClass } from '../base/RegisterClass';
import { single } from '../base/single';
import type { EaseType } from '../enums/EaseType';
import { Easing } from '../math/Easing';

export interface Ticker {
  tick(dt: number): void;
}

export interface LateTicker {
  lateTick(dt: number): void;
}

/**
 * Called from the last one that was added to the first, so those added during a frame begin with the next one.
 * The list is replaced, never changed: a running frame neither skips anybody nor calls them twice.
 */
class FrameListeners<T extends object> {
  private list: readonly T[] = [];

  constructor(private readonly call: (listener: T, dt: number) => void) {}

  add(listener: T): void {
    if (!this.list.includes(listener)) this.list = [...this.list, listener];
  }

  remove(listener: T): void {
    this.list = this.list.filter(other => other !== listener);
  }

  run(dt: number): void {
    const { list } = this;
    for (let i = list.length - 1; i >= 0; i--) {
      const listener = list[i]!;
      if (list !== this.list && !this.list.includes(listener)) continue;
      try {
        this.call(listener, dt);
      } catch (error) {
        reportError(error, `${listener.constructor.name} in its frame`);
      }
    }
  }
}

interface ScaleTween {
  from: number;
  to: number;
  /** Seconds. */
  duration: number;
  elapsed: number;
  ease: EaseType;
}

/** Hands the frame time on, faster or slower. The main component drives it. */
@RegisterClass('TickMgr')
export class TickMgr {
  static get Ins() {
    return single(TickMgr);
  }

  private running = true;
  private readonly tickers = new FrameListeners<Ticker>((ticker, dt) => ticker.tick(dt));
  private readonly lateTickers = new FrameListeners<LateTicker>((ticker, dt) => ticker.lateTick(dt));
  private _timeScale = 1;
  private _baseScale = 1;
  private scaleTween?: ScaleTween;
  private scaleTweenDone?: () => void;

  tick(dt: number, noScale = false): void {
    if (!this.running) return;
    this.moveTimeScale(dt);
    this.tickers.run(noScale ? dt : dt * this._timeScale);
  }

  lateTick(dt: number, noScale = false): void {
    if (this.running) this.lateTickers.run(noScale ? dt : dt * this._timeScale);
  }

  addTicker(ticker: Ticker): void {
    this.tickers.add(ticker);
  }

  removeTicker(ticker: Ticker): void {
    this.tickers.remove(ticker);
  }

  addLateTicker(ticker: LateTicker): void {
    this.lateTickers.add(ticker);
  }

  removeLateTicker(ticker: LateTicker): void {
    this.lateTickers.remove(ticker);
  }

  pause(): void {
    this.running = false;
  }

  resume(): void {
    this.running = true;
  }

  /** Tweens, clips and skeletons follow it. */
  get timeScale(): number {
    return this._timeScale;
  }

  set timeScale(scale: number) {
    if (this._timeScale === scale) return;
    this._timeScale = scale;
    engine.timeScale = scale;
  }

  get baseScale(): number {
    return this._baseScale;
  }

  set baseScale(scale: number) {
    this._baseScale = scale;
    this.timeScale = scale;
  }

  /** A running change ends without telling anybody. */
  tweenTimeScale(duration: number, _ignored: unknown, target: number, ease: EaseType, done?: () => void): void {
    this.stopScaleTween();
    this.scaleTweenDone = done;
    this.scaleTween = { from: this._timeScale, to: target, duration, elapsed: 0, ease };
  }

  stopScaleTween(callDone = false): void {
    const done = this.scaleTweenDone;
    this.scaleTween = undefined;
    this.scaleTweenDone = undefined;
    if (callDone) done?.();
  }

  /** Runs on real time: the engine's tweens stand still while the scale is 0. */
  private moveTimeScale(dt: number): void {
    const tween = this.scaleTween;
    if (!tween) return;
    tween.elapsed += dt;
    const time = tween.elapsed < tween.duration ? tween.elapsed / tween.duration : 1;
    const ratio = Easing.getEase(tween.ease)?.(time) ?? time;
    this.timeScale = time === 1 ? tween.to : tween.from + (tween.to - tween.from) * ratio;
    if (time === 1) this.stopScaleTween(true);
  }
}
