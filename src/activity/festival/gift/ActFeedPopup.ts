import { BagModule } from '../../../bag/BagModule';
import { BagModuleEventType } from '../../../bag/BagModuleEventType';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { listOf, readJson } from '../../../core/base/readJson';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { EATYE } from '../../../data/EATYE';
import { EntityType } from '../../../data/EntityType';
import { ProgressBar } from '../../../engine/components/ProgressBar';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { RewardParser } from '../../../net/entity/RewardParser';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { wiggle } from '../../../ui/common/display/wiggle';
import { toRecords } from '../../../ui/common/item/ItemGrid';
import { RedDotMgr } from '../../../ui/common/reddot/RedDotMgr';
import { RewardPopup } from '../../../ui/common/reward/RewardPopup';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import type { ActAnswer, ActRequest } from '../../ActActions';
import { ActModule } from '../../ActModule';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActPopup } from '../../view/BaseActPopup';
import type { FoodItem } from './FoodItem';
import { type Fed, FeedAction, type FeedConfig, type FeedData, type FeedRequest, MOUTHFUL, nextGoal } from './feeding';
import { sampleFeast } from './sampleFeast';

/** There is no room for more. */
const FOODS = 5;

const ownedOf = (code: number) => EntityFactory.Ins.createByType(EntityType.Item, code)?.hasNum ?? 0;

/** A feast: each dish brings something, and points for the next goal. `feedPopup` makes the prefabs. */
@RegisterClass('ActFeedPopup')
export class ActFeedPopup extends BaseActPopup<FeedConfig, FeedData> {
  readonly foods = this.c('foods', LayoutListView<FoodItem>);
  readonly btnNode = this.c('btnNode', ColorBtn);
  /** Around the button, which moves itself when it is pressed. */
  private readonly prize = this.g('prize');
  private readonly prizeName = this.c('prizeName', GameLabel);
  private readonly prizeIcon = this.c('prizeIcon', GameSprite);
  readonly points = this.c('value', GameLabel);
  private readonly bar = this.c('bar', ProgressBar);
  private readonly gp_tips = this.g('gp_tips');
  private readonly missing = this.c('missing', GameLabel);
  private readonly helpBtn = this.c('helpBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.foods.items = listOf(this.info?.config?.[0])
      .slice(0, FOODS)
      .map(([code]) => ({ code, eat: () => this.eat(code) }));
    this.showGoal();
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(BagModule.Ins, BagModuleEventType.Update, () => this.refresh());
    this.listen(this.btnNode, TouchEventType.Click, this.claimGoal);
    this.listen(this.helpBtn, TouchEventType.Click, () => ActModule.Ins.openHelp(this.code));
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  /** The last one stays when all are claimed, and goes on moving. */
  private showGoal(): void {
    const { points = 0 } = this.data ?? {};
    const next = nextGoal(this.info?.config, this.data);
    const goal = next ?? listOf(this.info?.config?.[1]).at(-1);
    const [, need = 0, rewards = []] = goal ?? [];
    const [prize] = toRecords(rewards);
    const entity = prize && EntityFactory.Ins.create(prize);
    const isDue = goal !== undefined && points >= need;
    this.bar.progress = Math.min(1, points / need);
    this.points.string = `${points}/${need}`;
    this.gp_tips.active = next !== undefined && points < need;
    this.missing.string = `${need - points}积分`;
    this.prizeName.string = `可获得${entity?.name ?? ''}`;
    this.prizeIcon.source = entity?.icon ?? '';
    wiggle(this.prize, isDue);
    if (isDue) RedDotMgr.Ins.showSimpleDot(this.prize, { x: 40, y: 40 });
    else RedDotMgr.Ins.hideSimpleDot(this.prize);
  }

  private eat(code: number): void {
    const num = Math.min(ownedOf(code), MOUTHFUL);
    if (num) this.actNotifyFirst<FeedRequest>({ feedAction: FeedAction.Eat, targetId: code, num }, { food: code });
    else toast.show('数量不足');
  }

  private claimGoal(): void {
    const [id] = nextGoal(this.info?.config, this.data) ?? [];
    if (id) this.actNotifyFirst<FeedRequest>({ feedAction: FeedAction.Claim, targetId: id, num: 1 });
    else toast.show('已全部领取');
  }

  override onActionResult(request: ActRequest, answer: ActAnswer): void {
    const { food } = request as { food?: number };
    if (!food) {
      super.onActionResult(request, answer);
      return;
    }
    RewardParser.Ins.apply(answer.reward, answer.cost, false);
    const { bingo } = readJson<Fed>(answer.info, 'What a feast has brought') ?? {};
    const rewards = EntityFactory.Ins.createRewardList(toRecords(listOf(bingo)));
    if (rewards) UIMgr.Ins.open(RewardPopup, ViewLayerType.Window, { rewards, againCfg: this.again(food) });
  }

  private again(food: number) {
    const left = Math.min(ownedOf(food), MOUTHFUL);
    return {
      getTip1: () => '确定',
      getTip2: () => (left ? `再开${left}次` : ''),
      drawAgain: (times: number) => {
        UIMgr.Ins.close(RewardPopup);
        if (times > 1) this.eat(food);
      },
    };
  }
}

sampleArgs(ActFeedPopup, () => sampleFeast(EATYE.Act18));
