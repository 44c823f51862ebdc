import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { HookStateType } from '../../ui/widgets/HookStateType';
import type { TowerGameComponent } from './TowerGameComponent';

/** Lets the next block fall when it hangs that far beside the tower, and waits until it has landed or is lost. */
export function drop(stage: TowerGameComponent, beside = 0): void {
  const { game } = stage;
  const isThere = () => {
    const { node, hookState } = game.block ?? {};
    const isFree = hookState === HookStateType.SWING && !game.isRunning(HookStateType.hookLower);
    return isFree && Math.abs(node!.x - game.landLine.x - beside) < 8;
  };
  while (game.isPlaying && !isThere()) clock.advance(1 / 60);
  const { block } = game;
  tap(stage.node);
  while (game.isPlaying && block?.hookState !== HookStateType.LAND) clock.advance(1 / 60);
}
