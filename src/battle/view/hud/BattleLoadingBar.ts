import { RegisterClass } from '../../../core/base/RegisterClass';
import { RandomUtil } from '../../../core/math/RandomUtil';
import { TickMgr } from '../../../core/time/TickMgr';
import { Widget } from '../../../engine/components/Widget';
import { easings } from '../../../engine/easing';
import { NodePanel } from '../../../ui/view/NodePanel';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { loadingTips } from './loadingTips';

// Seconds.
const TIP_TIME = 2.5;
const FINISH_TIME = 0.25;
const CLOSE_DELAY = 0.3;

/** Until everything is there the bar comes closer and closer to this. */
const FixRate = 0.85;
/** Of what is left, in a second. */
const APPROACH = 0.35;

/** How far a battle is loaded, with something to read meanwhile. Nobody knows it exactly: the bar only keeps moving. */
@RegisterClass('BattleLoadingBar')
export class BattleLoadingBar extends NodePanel {
  private readonly bar = this.c('bar', Widget);
  private readonly percent = this.c('percent', GameLabel);
  private readonly tipText = this.c('tipText', GameLabel);
  private progress = 0;
  private tip = 0;
  private tipAge = 0;
  /** Since everything is there: how long, and what was left then. */
  private finishing?: { elapsed: number; rest: number };

  protected override onShow(): void {
    this.progress = 0;
    this.finishing = undefined;
    this.showTip(RandomUtil.rangeInt(0, loadingTips.length - 1));
    this.draw();
    TickMgr.Ins.addTicker(this);
    this.untilHidden(() => TickMgr.Ins.removeTicker(this));
  }

  /** Everything is there: the bar fills up, and the panel hides. */
  finish(): void {
    if (this.isShown) this.finishing ??= { elapsed: 0, rest: 1 - this.progress };
  }

  tick(dt: number): void {
    if (dt <= 0) return;
    this.tipAge += dt;
    if (this.tipAge > TIP_TIME) this.showTip((this.tip + 1) % loadingTips.length);
    if (!this.finishing) this.progress += dt * APPROACH * Math.max(0, FixRate - this.progress);
    else if (!this.runOut(this.finishing, dt)) return;
    this.draw();
  }

  /** False when it is over. */
  private runOut(finishing: { elapsed: number; rest: number }, dt: number): boolean {
    finishing.elapsed += dt;
    const { elapsed, rest } = finishing;
    this.progress = 1 - rest * (1 - easings.circIn(elapsed / FINISH_TIME));
    if (elapsed < FINISH_TIME + CLOSE_DELAY) return true;
    this.hide();
    return false;
  }

  private showTip(index: number): void {
    this.tip = index;
    this.tipAge = 0;
    this.tipText.string = loadingTips[index]!;
  }

  private draw(): void {
    const hundredths = Math.floor(this.progress * 10000);
    const [whole, rest] = [Math.floor(hundredths / 100), hundredths % 100].map(part => String(part).padStart(2, '0'));
    this.percent.string = `(${whole}.${rest}%)`;
    this.bar.right = `${100 - this.progress * 100}%`;
    this.bar.align();
  }
}
