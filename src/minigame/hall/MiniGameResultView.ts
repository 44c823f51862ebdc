import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { EntityType } from '../../data/EntityType';
import { MiniGameKind } from '../../data/MiniGameKind';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { SReward } from '../../net/records/SReward';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { sampleArgs } from '../../ui/view/samples';
import { type Result, ResultWindow } from '../panel/ResultWindow';
import { MiniGameModule } from './MiniGameModule';

interface LevelResult {
  gameType: MiniGameKind;
  level: number;
  isWin: boolean;
  /** Has been credited. */
  rewards?: SReward;
}

/** How a level of a game in the hall has ended. */
@RegisterClass('MiniGameResultView')
export class MiniGameResultView extends ResultWindow<LevelResult> {
  private readonly againBtn = this.c('againBtn', ColorBtn);

  protected override resultOf({ isWin, level, rewards }: LevelResult): Result {
    return { hasWon: isWin, title: isWin ? `恭喜通过${level}关` : '挑战失败', reward: rewards };
  }

  override refresh(): void {
    this.againBtn.node.active = !this.args.isWin;
    super.refresh();
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.againBtn, TouchEventType.Click, () => {
      const { gameType, level } = this.args;
      this.close();
      MiniGameModule.Ins.playLevel(gameType, level);
    });
  }
}

sampleArgs(MiniGameResultView, () => ({
  gameType: MiniGameKind.Line,
  level: 4,
  isWin: true,
  rewards: ProtoCodec.create(SReward, { items: [{ kind: EntityType.Item, code: 30000002, num: 3 }] }),
}));
