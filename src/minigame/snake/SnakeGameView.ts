/*
 * Lets the player play snake again and again while the login waits. Opening prepares the board and
 * shows the start panel; a tap on start hides the panel and plays, and the board's callback brings
 * it back with the score after a last look. Beside that, a timer that starts with each showing
 * offers the way to the login. Both timers are removed when the window is hidden.
 */
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { TimerMgr } from '../../core/time/TimerMgr';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import type { TextListItem } from '../../ui/common/text/cells/TextListItem';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { goToLogin } from '../panel/goToLogin';
import { LAST_LOOK } from '../score/ScoreGame';
import { SnakeGameBoard } from './SnakeGameBoard';
import { SnakeGameSkins, type SnakeTuning } from './snakeRules';

/** Seconds until the player may go on to the login. */
const SKIP_AFTER = 30;

/**
 * The speeds come to 25 entries, five of each. With 5 points the snake has 3 + 5 pieces and takes
 * entry 5, which is 3.5; from 24 points on it stays at 27 pieces and a speed of 5.
 */
const tuning: SnakeTuning = [
  [10, 15],
  [3, 5],
  [3, 4],
  [2, 3],
  [3, 3.5, 4, 4.5, 5].flatMap(speed => Array<number>(5).fill(speed)),
  180,
  3,
];

const rules = [
  ['1.按住屏幕并拖动，为灵蛇指引方向'],
  ['2.吃到仙桃得1分，灵蛇越长跑得越快'],
  ['3.中弹三次或撞上炮台、树篱即结束'],
] as const;

/** The snake game in place of the login scene. */
@RegisterClass('SnakeGameView')
export class SnakeGameView extends View {
  private readonly caption = this.c('caption', GameLabel);
  private readonly number = this.c('number', GameLabel);
  readonly skipBtn = this.c('skipBtn', ColorBtn);
  private readonly startPanel = this.g('startPanel');
  private readonly verdict = this.c('verdict', GameLabel);
  private readonly startBtn = this.c('startBtn', ColorBtn);
  private readonly rules = this.c('rules', LayoutListView<TextListItem>);
  readonly board = this.c('board', SnakeGameBoard);

  override onOpen(): void {
    this.skipBtn.node.active = false;
    this.rules.items = rules;
    // Has to come before `play`, which uses what is kept here. The numbers of things are drawn in
    // this call, so they stay the same from game to game until the window opens again.
    this.board.setup(tuning, SnakeGameSkins[996]!);
    this.rest('');
  }

  protected override onShow(): void {
    const timer = TimerMgr.Ins.once(SKIP_AFTER, () => {
      this.skipBtn.node.active = true;
    });
    this.untilHidden(() => TimerMgr.Ins.remove(timer));
    this.listen(this.startBtn, TouchEventType.Click, this.start);
    this.listen(this.skipBtn, TouchEventType.Click, () => goToLogin(this.name));
  }

  private rest(verdict: string): void {
    this.verdict.string = verdict;
    this.verdict.node.active = verdict !== '';
    this.caption.string = '分数';
    this.number.string = '0分';
    this.startPanel.active = true;
  }

  private start(): void {
    this.startPanel.active = false;
    this.board.play(score => {
      const timer = TimerMgr.Ins.once(LAST_LOOK, () => this.rest(`本次得分：${score}分`));
      this.untilHidden(() => TimerMgr.Ins.remove(timer));
    });
  }
}
