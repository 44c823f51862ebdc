import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { DailyGameView } from '../../../minigame/score/DailyGameView';
import { ScoreGame } from '../../../minigame/score/ScoreGame';
import type { ScoreData } from '../../../minigame/score/scoreData';
import { sampleArgs } from '../../../ui/view/samples';
import { sampleAct } from '../../view/sampleAct';
import { FruitBoard } from './FruitBoard';
import type { FruitMergeConfig } from './fruitMerge';
import { sampleFruitMerge } from './sampleFruitMerge';

/** Two fruits of a kind make a larger one, some times a day. */
@RegisterClass('ActFruitMergeView')
export class ActFruitMergeView extends DailyGameView<FruitMergeConfig> {
  readonly board = this.c('board', FruitBoard);
  protected readonly usedUp = '次数不足';
  protected override readonly playsLeft = '剩余次数:';
  protected override readonly game = new ScoreGame(this, 'points');

  protected prepare([, , , rules]: FruitMergeConfig): void {
    this.rules.items = rules[1];
    this.board.setup(rules);
  }

  /** Whoever goes away before the last fruit has neither points nor a play less. */
  protected override onHide(): void {
    super.onHide();
    if (this.board.isOver) this.game.leave(this.board.score);
    else this.game.drop();
  }
}

sampleArgs(ActFruitMergeView, () =>
  sampleAct(EATYE.Act2017, sampleFruitMerge, { count: 3, hGrade: 128 } satisfies ScoreData),
);
