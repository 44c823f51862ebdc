/*
 * Prepares the daily shooting game: the config and the activity's start time give the day's
 * levels, which go to the board, while the labels get the countdown, the best result and the
 * rules. Hiding the view drops the current game.
 */
import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { DailyGameView } from '../../../minigame/score/DailyGameView';
import { ScoreGame } from '../../../minigame/score/ScoreGame';
import type { ScoreData } from '../../../minigame/score/scoreData';
import { sampleArgs } from '../../../ui/view/samples';
import { sampleAct } from '../../view/sampleAct';
import { ShootRun } from './ShootRun';
import { sampleShoot } from './sampleShoot';
import type { ShootConfig } from './shooting';
import { todaysLevels } from './todaysLevels';

/** Shots at a goal, some times a day. */
@RegisterClass('ActShootView')
export class ActShootView extends DailyGameView<ShootConfig> {
  readonly board = this.c('board', ShootRun);
  protected readonly usedUp = '次数不足';
  protected override readonly playsLeft = '剩余次数:';
  protected override readonly game = new ScoreGame(this, 'points', '关');

  protected prepare(config: ShootConfig): void {
    this.startCountdown(this.timeLeft, '', '后结束');
    this.caption.string = '今日最高';
    this.number.string = `${this.best}`;
    this.rules.items = config[3][0];
    // Relies on info being set by now. Between runs setup hides the status but leaves the last
    // shot in view, because the scene is cleared only while inGame is false.
    this.board.setup(todaysLevels(config, this.info!.startDt));
  }

  /** Whoever goes away in the middle has neither goals nor a play less. */
  protected override onHide(): void {
    super.onHide();
    this.game.drop();
  }
}

sampleArgs(ActShootView, () => sampleAct(EATYE.Act3017, sampleShoot, { count: 3, hGrade: 4 } satisfies ScoreData));
