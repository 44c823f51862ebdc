import { BagModule } from '../../../bag/BagModule';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { EATYE } from '../../../data/EATYE';
import { EntityType } from '../../../data/EntityType';
import { RewardParser } from '../../../net/entity/RewardParser';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ColorCostBtn } from '../../../ui/common/button/ColorCostBtn';
import { MainStateEventType } from '../../../ui/state/MainStateEventType';
import { MainStateMgr } from '../../../ui/state/MainStateMgr';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import type { ActAnswer, ActRequest } from '../../ActActions';
import type { ActRank } from '../../popups/actRanks';
import { sampleAct } from '../../view/sampleAct';
import { RaceView } from './RaceView';
import { RoastChickenRankSlot } from './RoastChickenRankSlot';
import { raceItem } from './raceItem';
import { type RaceConfig, supplyOf } from './races';
import { roastSeats } from './roastSeats';
import { raceItems, sampleRace, sampleRanks } from './sampleRaces';

/** Who eats the most roast chickens? The seven best ones sit at the table. */
@RegisterClass('ActRoastChickenRaceView')
export class ActRoastChickenRaceView extends RaceView<RaceConfig> {
  readonly slots = roastSeats.map((_, i) => this.c(`slot${i + 1}`, RoastChickenRankSlot));
  readonly eatBtn = this.c('eatBtn', ColorCostBtn);
  readonly rewardBtn = this.c('rewardBtn', ColorBtn);
  /** Lies over everything while the player eats. */
  readonly cover = this.g('cover');
  private readonly sp_use = this.c('sp_use', SpinePlayer);
  protected override readonly boardKey = 'RoastRaceBoard';
  private ranks: readonly ActRank[] = [];
  /** After the meal they are shown, and the guests change seats when the player has seen them. */
  private hasRewards = false;

  protected override onShow(): void {
    super.onShow();
    this.listen(this.eatBtn, TouchEventType.Click, () => this.useItems('吃', '吃烤鸡'));
    this.listen(this.rewardBtn, TouchEventType.Click, () =>
      UIMgr.Ins.open('RaceRankPopup', ViewLayerType.Window, this.code),
    );
    this.listen(this.cover, 'touch-end', this.moveEnd);
    this.listen(MainStateMgr.Ins, MainStateEventType.RewardPopupClosed, this.changeSeats);
  }

  protected override showPlaces(ranks: readonly ActRank[]): void {
    this.stage(ranks);
    this.slots.forEach((slot, i) => {
      slot.data = { entry: this.ranks[i] };
    });
  }

  protected override race(ranks: readonly ActRank[]): void {
    this.stage(ranks);
    this.cover.active = true;
    this.sp_use.playOnce('daiji', () => this.moveEnd());
  }

  private stage(ranks: readonly ActRank[]): void {
    this.ranks = [...ranks].sort((a, b) => a.rankNo - b.rankNo);
    const code = raceItem(this.code);
    this.eatBtn.cost = code ? { kind: EntityType.Item, code, num: 1 } : undefined;
  }

  override onActionResult(request: ActRequest, answer: ActAnswer): void {
    super.onActionResult(request, answer);
    this.hasRewards = Boolean(RewardParser.Ins.entitiesIn(answer.reward)?.length);
  }

  private moveEnd(): void {
    const { hasRewards } = this;
    this.rest();
    if (!hasRewards) this.changeSeats();
  }

  protected override rest(): void {
    this.sp_use.setCompletionListener(undefined);
    this.cover.active = false;
    this.hasRewards = false;
    this.held.show();
  }

  private changeSeats(): void {
    this.slots.forEach((slot, i) => {
      slot.updateAnimated({ entry: this.ranks[i] });
    });
  }
}

sampleArgs(ActRoastChickenRaceView, () => {
  BagModule.Ins.setAll([{ code: raceItems[1023], num: 50 }]);
  sampleAct(supplyOf(EATYE.Act1023), [raceItems[1023]], {});
  return sampleAct(EATYE.Act1023, sampleRace, { ranks: sampleRanks(128) });
});
