import { RegisterClass } from '../../core/base/RegisterClass';
import { CurrencyType } from '../../core/enums/CurrencyType';
import { EntityType } from '../../data/EntityType';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { SReward } from '../../net/records/SReward';
import { sampleArgs } from '../../ui/view/samples';
import { type Result, ResultWindow } from '../panel/ResultWindow';

export interface ScoreResult {
  /** Has been credited. */
  rewardRecord?: SReward;
  num: number;
  /** Of the number. */
  unit?: string;
}

/** How far the player has got in a game with points. */
@RegisterClass('ActScoreResultView')
export class ActScoreResultView extends ResultWindow<ScoreResult> {
  protected override readonly victory = 'scored_success';

  protected override resultOf({ rewardRecord, num, unit = '分' }: ScoreResult): Result {
    return { hasWon: true, title: `恭喜达到${num}${unit}`, reward: rewardRecord };
  }
}

sampleArgs(ActScoreResultView, () => ({
  num: 230,
  rewardRecord: ProtoCodec.create(SReward, {
    currencies: [{ kind: EntityType.Currency, code: CurrencyType.Diamond, num: 50 }],
    items: [30000001, 30000002].map((code, i) => ({ kind: EntityType.Item, code, num: i + 5 })),
  }),
}));
