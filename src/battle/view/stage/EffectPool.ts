/*
 * Lends out effect players by path so that a prefab loaded once can be shown again. `get` opens a
 * list for the path and takes the newest player waiting in it, `put` returns one to that list with
 * the time, and `purge` passes those that have waited too long on to `PoolMgr`. `put` keeps a
 * player only if its path has a list, so after `clear` it goes straight to `PoolMgr` until the
 * path is asked for again.
 */
import { RegisterClass } from '../../../core/base/RegisterClass';
import { single } from '../../../core/base/single';
import { TrackedDispatcher } from '../../../core/events/TrackedDispatcher';
import { PoolMgr } from '../../../core/pool/PoolMgr';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { EffectPlayer } from '../../../ui/clips/EffectPlayer';

/** Seconds that an effect is kept for the next one who wants the same. */
export const EffectIdleSeconds = 60;

interface Idle {
  effect: EffectPlayer;
  /** Server seconds. */
  since: number;
}

/** Effects that nobody shows, with their loaded prefabs, by path. */
@RegisterClass('EffectPool')
export class EffectPool extends TrackedDispatcher {
  static get Ins() {
    return single(EffectPool);
  }

  private readonly idle = new Map<string, Idle[]>();

  get(path: string): EffectPlayer {
    let waiting = this.idle.get(path);
    if (!waiting) this.idle.set(path, (waiting = []));
    const effect = waiting.pop()?.effect;
    if (!effect) return PoolMgr.Ins.impl(PoolEffect);
    effect.reuse();
    return effect;
  }

  put(effect: EffectPlayer): void {
    const waiting = this.idle.get(effect.resPath);
    if (waiting) {
      effect.unuse();
      waiting.push({ effect, since: TimeMgr.Ins.serverTime() });
    } else PoolMgr.Ins.recover(effect);
  }

  purge(): void {
    // `get` takes from the end and `put` adds there, so the front has waited longest and the loop
    // may stop at the first entry that is young enough. At second 100 an entry of 39 goes and one
    // of 40 stays.
    const oldest = TimeMgr.Ins.serverTime() - EffectIdleSeconds;
    for (const waiting of this.idle.values()) {
      while (waiting[0] && waiting[0].since < oldest) PoolMgr.Ins.recover(waiting.shift()!.effect);
    }
  }

  clear(): void {
    for (const waiting of this.idle.values()) for (const { effect } of waiting) PoolMgr.Ins.recover(effect);
    this.idle.clear();
  }

  override report() {
    let count = 0;
    for (const waiting of this.idle.values()) count += waiting.length;
    return { size: 0, tip: `特效池${this.idle.size}种共${count}个特效` };
  }
}

/** An effect of a battle. */
@RegisterClass('PoolEffect')
export class PoolEffect extends EffectPlayer {}
