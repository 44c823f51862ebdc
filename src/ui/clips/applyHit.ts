import type { ClipResult } from './ClipResult';
import type { HitEffectData } from './data/HitEffectData';
import type { GameLogicComponent } from './GameLogicComponent';

export const hitCountOf = (data: HitEffectData) => (data.IsMultiHit ? Math.max(1, data.HitCount) : 1);

/**
 * Lets the stage show one hit of a result; `hitsLeft` counts it. Several hits share the damage, and the buffs come with
 * the last one.
 */
export function applyHit(stage: GameLogicComponent, data: HitEffectData, result: ClipResult, hitsLeft: number): void {
  const count = hitCountOf(data);
  if (!data.IsMultiHit) stage.applyResult(result);
  else if (!result.pending) stage.applyResult(shareOf(result, count, hitsLeft === 1));
  else if (hitsLeft === count) {
    // The battle that waits for the result splits it itself. It finds under the effect's id how.
    const key = String(result.effectId);
    if (!stage.getVar(key)) {
      stage.setVar(key, JSON.stringify({ HitCount: count, TriggerInterval: data.HitInterval }));
    }
    stage.applyResult(result);
  }
}

function shareOf(result: ClipResult, count: number, isLast: boolean): ClipResult {
  const share = result.clone();
  if (!share.effect) return share;
  share.effect.value = Math.floor(share.effect.value / count);
  if (!isLast) {
    share.effect.buffAdd = undefined;
    share.effect.buffDel = undefined;
  }
  return share;
}
