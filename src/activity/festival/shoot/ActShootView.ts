import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { DailyGameView } from '../../../minigame/score/DailyGameView';
import { ScoreGame } from '../../../minigame/score/ScoreGame';
import type { ScoreData } from '../../../minigame/score/scoreData';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { sampleAct } from '../../view/sampleAct';
import { ShootRun } from './ShootRun';
import { sampleShoot } from './sampleShoot';
import type { ShootConfig } from './shooting';
import { todaysLevels } from './todaysLevels';

/** Shots at a goal, some times a day. */
@RegisterClass('ActShootView')
export class ActShootView extends DailyGameView<ShootConfig> {
  private readonly bestCaption = this.c('caption', GameLabel);
  private readonly bestScore = this.c('number', GameLabel);
  private readonly playsLeft = this.c('attempts', GameLabel);
  private readonly endsIn = this.c('lb_time', GameLabel);
  readonly board = this.c('board', ShootRun);
  protected readonly usedUp = '次数不足';
  protected override readonly game = new ScoreGame(this, 'points', '关');

  protected prepare(config: ShootConfig): void {
    this.startCountdown(this.endsIn, '', '后结束');
    this.bestCaption.string = '今日最高';
    this.bestScore.string = `${this.best}`;
    this.playsLeft.string = `剩余次数:${this.data?.count ?? 0}次`;
    this.rules.items = config[3][0];
    this.board.setup(todaysLevels(config, this.info!.startDt));
  }

  /** Whoever goes away in the middle has neither goals nor a play less. */
  protected override onHide(): void {
    super.onHide();
    this.game.drop();
  }
}

sampleArgs(ActShootView, () => sampleAct(EATYE.Act3017, sampleShoot, { count: 3, hGrade: 4 } satisfies ScoreData));
