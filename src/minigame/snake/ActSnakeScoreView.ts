import { sampleAct } from '../../activity/view/sampleAct';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { EATYE } from '../../data/EATYE';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { ActScoreTierPopup } from '../score/ActScoreTierPopup';
import { DailyGameView } from '../score/DailyGameView';
import type { ScoreData } from '../score/scoreData';
import { SnakeGameBoard } from './SnakeGameBoard';
import { sampleSnake } from './sampleSnake';
import type { SnakeActConfig } from './snakeAct';
import { SnakeGameSkins } from './snakeRules';

/** The snake game of a festival, some times a day. */
@RegisterClass('ActSnakeScoreView')
export class ActSnakeScoreView extends DailyGameView<SnakeActConfig> {
  readonly rewardBtn = this.c('rewardBtn', ColorBtn);
  readonly board = this.c('board', SnakeGameBoard);
  protected readonly usedUp = '今日次数已用完';

  protected prepare([, , [tuning, rules]]: SnakeActConfig): void {
    this.rules.items = rules;
    this.board.setup(tuning, SnakeGameSkins[this.code] ?? SnakeGameSkins[EATYE.Act354]!);
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.rewardBtn, TouchEventType.Click, this.showTiers);
  }

  protected override onHide(): void {
    super.onHide();
    this.game.leave(this.board.score);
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
