import type { ActArgs } from '../../activity/view/ActWindow';
import { BaseActView } from '../../activity/view/BaseActView';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import type { TextListItem } from '../../ui/common/text/cells/TextListItem';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ScoreGame } from './ScoreGame';
import type { ScoreData } from './scoreData';

/** Base of the festivals' games that can be played some times a day. New data leaves a running game alone. */
export abstract class DailyGameView<Config> extends BaseActView<Config, ScoreData> {
  private readonly banner = this.g('banner');
  private readonly title = this.c('title', GameSprite);
  protected readonly timeLeft = this.c('lb_time', GameLabel);
  protected readonly caption = this.c('caption', GameLabel);
  protected readonly number = this.c('number', GameLabel);
  private readonly startPanel = this.g('startPanel');
  protected readonly rules = this.c('rules', LayoutListView<TextListItem>);
  private readonly attempts = this.c('attempts', GameLabel);
  readonly startBtn = this.c('startBtn', ColorBtn);
  protected readonly game = new ScoreGame(this, 'gameScore');

  abstract readonly board: { play(onOver: (score: number) => void): void };
  /** Says that nothing is left for today. */
  protected abstract readonly usedUp: string;
  /** Before the number of plays. */
  protected readonly playsLeft: string = '剩余次数';

  /** Between two games: the rules, and the board for the next one. */
  protected abstract prepare(config: Config): void;

  protected get best(): number {
    return this.data?.hGrade ?? 0;
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.setTitleImage(this.title);
    this.startCountdown(this.timeLeft);
    const config = this.info?.config;
    this.banner.active = !this.game.isOn;
    this.startPanel.active = !this.game.isOn && config !== undefined;
    if (!config || this.game.isOn) return;
    this.attempts.string = `${this.playsLeft}${this.game.plays}次`;
    this.caption.string = '最高分数';
    this.number.string = `${this.best}分`;
    this.prepare(config);
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.startBtn, TouchEventType.Click, this.start);
  }

  private start(): void {
    if (this.game.plays < 1) {
      toast.show(this.usedUp);
      return;
    }
    this.game.begin();
    this.banner.active = this.startPanel.active = false;
    this.board.play(score => this.game.end(score));
  }
}
