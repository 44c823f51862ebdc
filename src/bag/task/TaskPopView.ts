import { ResPath } from '../../core/res/ResPath';
import { drivers } from '../../engine/drivers';
import { NodePanel } from '../../ui/view/NodePanel';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ProgressBarEx } from '../../ui/widgets/ProgressBarEx';
import type { TaskPopInfo } from './TaskPopInfo';

/** Milliseconds. */
const LIFE = 3000;
/** A second. */
const SPEED = 700;

/** One tip, on its way to its place or back. */
export class TaskPopView extends NodePanel {
  private readonly titleLb = this.c('titleLb', GameLabel);
  private readonly desc_lb = this.c('desc_lb', GameLabel);
  private readonly spi = this.c('spi', GameSprite);
  private readonly bar = this.c('bar', ProgressBarEx);
  private _info!: TaskPopInfo;
  private shownAt = 0;
  toY = 0;
  /** It can't be seen any more when it arrives. */
  isFading = false;

  get info(): TaskPopInfo {
    return this._info;
  }

  get isExpired(): boolean {
    return drivers.clock.now() > this.shownAt + LIFE;
  }

  get hasArrived(): boolean {
    return this.root!.y === this.toY;
  }

  /** Its time begins anew. */
  updateInfo(info: TaskPopInfo): void {
    const { title = '', descStr, curValue = 0, maxValue = 0 } = info;
    this._info = info;
    this.shownAt = drivers.clock.now();
    this.titleLb.string = title;
    this.desc_lb.string = descStr;
    this.spi.source = ResPath.uiPath(curValue >= maxValue ? 'task/tip_done' : 'task/tip_scroll');
    this.bar.node.active = maxValue > 0;
    this.bar.init(0, maxValue);
    this.bar.curValue = Math.min(curValue, maxValue);
  }

  move(dt: number): void {
    const root = this.root!;
    const way = this.toY - root.y;
    const step = SPEED * dt;
    root.y = Math.abs(way) <= step ? this.toY : root.y + Math.sign(way) * step;
    const left = Math.min(1, Math.abs(this.toY - root.y) / root.height);
    root.opacity = this.isFading ? 255 * left : 255;
  }
}
