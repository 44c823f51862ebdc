import { BagModule } from '../../../bag/BagModule';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { listOf } from '../../../core/base/readJson';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { TimerMgr } from '../../../core/time/TimerMgr';
import { EATYE } from '../../../data/EATYE';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { ColorCostBtn } from '../../../ui/common/button/ColorCostBtn';
import { RewardStrip } from '../../../ui/common/rank/RewardStrip';
import { sampleArgs } from '../../../ui/view/samples';
import type { ActArgs } from '../../view/ActWindow';
import { sampleAct } from '../../view/sampleAct';
import { itemRaceCost } from './raceItem';
import type { ItemRaceConfig, RaceUse } from './races';
import { raceItems, sampleItemRace, sampleRanks } from './sampleRaces';
import { TrackRaceView } from './TrackRaceView';

/** Seconds after which the others have moved on. */
const NEWS = 300;

/** A race over the lake. What brings the player on brings a gift, too. */
@RegisterClass('ActItemRaceView')
export class ActItemRaceView extends TrackRaceView<ItemRaceConfig> {
  readonly onceBtn = this.c('onceBtn', ColorCostBtn);
  readonly tenBtn = this.c('tenBtn', ColorCostBtn);
  private readonly gifts = this.c('gifts', RewardStrip);
  protected override readonly boardKey = 'BoardGameRaceBoard';

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.gifts.things = listOf(this.info?.config?.rewardPreview).flatMap(({ rewards }) => rewards.slice(0, 1));
    const cost = itemRaceCost(this.code);
    const priceOf = (times: number) => cost && { kind: cost[0], code: cost[1], num: cost[2] * times };
    this.onceBtn.cost = priceOf(1);
    this.tenBtn.cost = priceOf(10);
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.onceBtn, TouchEventType.Click, () => this.useItem(1));
    this.listen(this.tenBtn, TouchEventType.Click, () => this.useItem(10));
    const news = TimerMgr.Ins.loop(NEWS, () => this.askPlaces());
    this.untilHidden(() => TimerMgr.Ins.remove(news));
  }

  /** Whether one is enough, the server decides. */
  private useItem(num: number): void {
    const [kind, code] = itemRaceCost(this.code) ?? [];
    if (kind && code && EntityFactory.Ins.checkCost([[kind, code, 1]], true)) this.actNotifyFirst<RaceUse>({ num });
  }

  protected override moveEnd(): void {
    super.moveEnd();
    this.askPlaces();
  }
}

sampleArgs(ActItemRaceView, () => {
  BagModule.Ins.setAll([{ code: raceItems[368], num: 50 }]);
  return sampleAct(EATYE.Act368, sampleItemRace, { ranks: sampleRanks(12_860) });
});
