import { ActComboTapView } from '../src/activity/festival/score/ActComboTapView';
import { ActFruitMergeView } from '../src/activity/festival/score/ActFruitMergeView';
import { ComboTapNote } from '../src/activity/festival/score/ComboTapNote';
import { ActShootView } from '../src/activity/festival/shoot/ActShootView';
import { sampleShoot } from '../src/activity/festival/shoot/sampleShoot';
import { ViewLayerType } from '../src/core/enums/ViewLayerType';
import { clock } from '../src/engine/headless/drivers';
import { tap } from '../src/engine/headless/touch';
import { touches } from '../src/engine/input/touches';
import type { PointLike } from '../src/engine/math';
import type { Node } from '../src/engine/Node';
import type { Class } from '../src/engine/registry';
import type { ColorBtn } from '../src/ui/common/button/ColorBtn';
import { sampleOf } from '../src/ui/view/samples';
import { UIMgr } from '../src/ui/view/UIMgr';
import { type AnyView, nameOf } from '../src/ui/view/ViewRegistry';
import { frameTime } from './HeadlessGame';

export { startGame } from './HeadlessGame';

const FRAMES = 15 * 60;

/** Opens and starts a game. Gives what the player does before each frame. */
type Game = () => (frame: number) => void;

export const games: Readonly<Record<string, Game>> = {
  'notes and taps'() {
    const view = open(ActComboTapView);
    return () => {
      for (const { isUse, isMoving, kind, node } of view.track.node.getComponentsInChildren(ComboTapNote)) {
        if (isMoving && !isUse && node.x < -165) touch(centre(view.g(`btn_${kind}`)));
      }
    };
  },

  'a basket that fills with fruits'() {
    const { board } = open(ActFruitMergeView);
    return frame => {
      if (frame % 36 === 0) touch(board.node.toWorld({ x: ((frame * 17) % 600) - 300, y: 800 }));
    };
  },

  'shots past many defenders'() {
    const { evn } = open(ActShootView).board;
    const hardest = sampleShoot[3][1].at(-1)!;
    return frame => {
      const step = frame % 120;
      if (!step) evn.startLevel(hardest, () => {});
      const { x, y } = centre(evn.player.node);
      if (step === 10) touches.down(0, x, y);
      if (step > 10 && step < 40) touches.move(0, x - 3, y);
      if (step === 40) touches.up(0, x, y);
    };
  },
};

function open<V extends AnyView & { readonly startBtn: ColorBtn }>(type: Class<V>): V {
  const view = UIMgr.Ins.open(nameOf(type), ViewLayerType.Window, sampleOf(nameOf(type))) as V;
  clock.advance(1);
  tap(view.startBtn.node);
  clock.advance(1);
  return view;
}

const centre = (node: Node): PointLike => node.toWorld(node.localRect().center);

function touch({ x, y }: PointLike): void {
  touches.down(0, x, y);
  touches.up(0, x, y);
}

/** Milliseconds of processor time that each frame of a game took. */
export function frameTimes(game: Game): number[] {
  const play = game();
  const times = Array.from({ length: FRAMES }, (_, frame) => {
    play(frame);
    return frameTime();
  });
  UIMgr.Ins.closeWindows();
  clock.advance(1);
  return times;
}
