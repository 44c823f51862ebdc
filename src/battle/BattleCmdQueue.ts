import { single } from '../core/base/single';
import type { BattleType } from '../data/BattleType';
import type { BattleCommand } from './BattleCommand';

/** Commands on their way into the running battles, which take them in every frame. */
export class BattleCmdQueue {
  static get Ins() {
    return single(BattleCmdQueue);
  }

  private readonly _cache = new Map<BattleType, BattleCommand[]>();

  push(battle: BattleType, command: BattleCommand): void {
    const waiting = this._cache.get(battle);
    if (waiting) waiting.push(command);
    else this._cache.set(battle, [command]);
  }

  shift(battle: BattleType): BattleCommand | undefined {
    return this._cache.get(battle)?.shift();
  }

  list(battle: BattleType): readonly BattleCommand[] {
    return this._cache.get(battle) ?? [];
  }

  clear(battle: BattleType): void {
    this._cache.delete(battle);
  }

  clearAll(): void {
    this._cache.clear();
  }
}
