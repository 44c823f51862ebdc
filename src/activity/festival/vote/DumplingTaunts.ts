import { TimerMgr } from '../../../core/time/TimerMgr';
import type { GameLabel } from '../../../ui/widgets/GameLabel';

const phrases = [
  ['咸香才算正宗!', '吃老子一拳!'],
  ['咸粽舍我其谁!', '甜粽独步武林!'],
  ['无肉不成粽!', '不甜不要钱!'],
] as const;

const PAUSE = 4;

/** The two sides take turns to provoke each other. */
export class DumplingTaunts {
  private timer = 0;

  /** The texts in their bubbles. */
  constructor(private readonly texts: readonly [left: GameLabel, right: GameLabel]) {}

  start(): void {
    this.stop();
    for (const { node } of this.texts) node.parent!.active = false;
    let turn = 0;
    this.timer = TimerMgr.Ins.loop(PAUSE, () => {
      this.texts.forEach((text, side) => {
        text.node.parent!.active = side === turn % 2;
        text.string = phrases[Math.floor(turn / 2) % phrases.length]![side]!;
      });
      turn++;
    });
  }

  stop(): void {
    TimerMgr.Ins.remove(this.timer);
  }
}
