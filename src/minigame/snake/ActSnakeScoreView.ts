import type { ActArgs } from '../../activity/view/ActWindow';
import { BaseActView } from '../../activity/view/BaseActView';
import { sampleAct } from '../../activity/view/sampleAct';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { EATYE } from '../../data/EATYE';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import type { TextListItem } from '../../ui/common/text/cells/TextListItem';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ActScoreTierPopup } from '../score/ActScoreTierPopup';
import { ScoreGame } from '../score/ScoreGame';
import type { ScoreData } from '../score/scoreData';
import { SnakeGameBoard } from './SnakeGameBoard';
import { sampleSnake } from './sampleSnake';
import type { SnakeActConfig } from './snakeAct';
import { SnakeGameSkins } from './snakeRules';

/** The snake game of a festival, some times a day. */
@RegisterClass('ActSnakeScoreView')
export class ActSnakeScoreView extends BaseActView<SnakeActConfig, ScoreData> {
  private readonly banner = this.g('banner');
  private readonly title = this.c('title', GameSprite);
  private readonly timeLeft = this.c('lb_time', GameLabel);
  readonly rewardBtn = this.c('rewardBtn', ColorBtn);
  private readonly caption = this.c('caption', GameLabel);
  private readonly number = this.c('number', GameLabel);
  private readonly startPanel = this.g('startPanel');
  private readonly rules = this.c('rules', LayoutListView<TextListItem>);
  private readonly count = this.c('count', GameLabel);
  readonly startBtn = this.c('startBtn', ColorBtn);
  readonly board = this.c('board', SnakeGameBoard);
  private readonly game = new ScoreGame(this, 'gameScore');

  private get best(): number {
    return this.data?.hGrade ?? 0;
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.setTitleImage(this.title);
    this.startCountdown(this.timeLeft);
    const config = this.info?.config;
    this.banner.active = this.startPanel.active = !this.game.isOn;
    if (!config || this.game.isOn) return;
    const [tuning, rules] = config[2];
    this.rules.items = rules;
    this.count.string = `剩余次数${this.data?.count ?? 0}次`;
    this.caption.string = '最高分数';
    this.number.string = `${this.best}分`;
    this.board.setup(tuning, SnakeGameSkins[this.code] ?? SnakeGameSkins[EATYE.Act354]!);
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.startBtn, TouchEventType.Click, this.start);
    this.listen(this.rewardBtn, TouchEventType.Click, this.showTiers);
  }

  protected override onHide(): void {
    super.onHide();
    this.game.leave(this.board.score);
  }

  private start(): void {
    if (!this.data?.count) {
      toast.show('今日次数已用完');
      return;
    }
    this.game.begin();
    this.banner.active = this.startPanel.active = false;
    this.board.play(score => this.game.end(score));
  }

  private showTiers(): void {
    const rows = (this.info?.config?.[1] ?? []).map(([score, rewards]) => ({
      text: `${score}分`,
      rewards,
      state: this.best >= score ? '已领取' : '未达成',
    }));
    UIMgr.Ins.open(ActScoreTierPopup, ViewLayerType.Window, rows);
  }
}

sampleArgs(ActSnakeScoreView, () => sampleAct(EATYE.Act354, sampleSnake, { count: 3, hGrade: 12 } satisfies ScoreData));
