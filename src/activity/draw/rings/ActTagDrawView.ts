import { BagModule } from '../../../bag/BagModule';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { listOf } from '../../../core/base/readJson';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { RandomUtil } from '../../../core/math/RandomUtil';
import { ResPath } from '../../../core/res/ResPath';
import { UserCacheMgr } from '../../../core/storage/UserCacheMgr';
import { NumFormat } from '../../../core/text/NumFormat';
import { EATYE } from '../../../data/EATYE';
import { Toggle } from '../../../engine/components/Toggle';
import { stopTweens, tween } from '../../../engine/tween';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { SegmentProgressBar } from '../../../ui/widgets/SegmentProgressBar';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import type { ActAnswer, ActRequest } from '../../ActActions';
import { readActData } from '../../ActStore';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActView } from '../../view/BaseActView';
import { HeldReward } from '../../view/HeldReward';
import { sampleAct } from '../../view/sampleAct';
import type { CultivateProgressRewardItem } from '../bingo/CultivateProgressRewardItem';
import { DrawButtons } from '../DrawButtons';
import { drawItem } from '../drawItem';
import { sampleTagDraw, sampleTagDrawData } from './sampleRings';
import { showThing, TagDrawSlotItem } from './TagDrawSlotItem';
import { TagDrawWheel } from './TagDrawWheel';
import {
  bigRewardOf,
  goalStage,
  type TagDrawAction,
  type TagDrawConfig,
  type TagDrawData,
  type TagDrawResult,
  TagDrawStep,
  wheelPrizes,
} from './tagDraw';
import { tagDrawThemes } from './tagDrawThemes';

const BIG_SCALE = 1.2;

/** A wheel with ten prizes. A larger one, in its middle, is won beside them. */
@RegisterClass('ActTagDrawView')
export class ActTagDrawView extends BaseActView<TagDrawConfig, TagDrawData> {
  private readonly title = this.c('title', GameSprite);
  private readonly timeLeft = this.c('lb_time', GameLabel);
  private readonly total = this.c('total', GameLabel);
  private readonly progressBar = this.c('progressBar', SegmentProgressBar);
  private readonly goals = this.c('goals', LayoutListView<CultivateProgressRewardItem>);
  private readonly limitTip = this.c('limitTip', GameLabel);
  private readonly scene = this.c('scene', GameSprite);
  private readonly flares = [this.c('wheelFlare', GameSprite), this.c('bigFlare', GameSprite)];
  private readonly arrow = this.c('arrow', GameSprite);
  private readonly wheel = this.c('wheel', TagDrawWheel);
  private readonly slots = Array.from({ length: 10 }, (_, i) => this.c(`slot${i + 1}`, TagDrawSlotItem));
  private readonly bigIcon = this.c('bigIcon', GameSprite);
  private readonly bigNum = this.c('bigNum', GameLabel);
  private readonly bigTip = this.c('bigTip', GameLabel);
  private readonly bigShine = this.c('bigShine', SpinePlayer);
  private readonly bigBurst = this.c('bigBurst', SpinePlayer);
  private readonly skip = this.c('skip', Toggle);
  private readonly helpBtn = this.c('helpBtn', ColorBtn);
  private readonly draws = new DrawButtons(this, count => this.draw(count));
  private readonly held = new HeldReward();
  /** Carries what is to come a little later. */
  private readonly later = {};

  private get skipKey(): string {
    return `tagDrawSkip${this.code}`;
  }

  override onOpen(args: ActArgs): void {
    super.onOpen(args);
    this.rest();
    this.wheel.rest();
    this.skip.isChecked = Boolean(UserCacheMgr.Ins.getValue(this.skipKey));
  }

  protected override onShow(): void {
    super.onShow();
    this.draws.listen();
    this.listen(this.helpBtn, TouchEventType.Click, this.showHelp);
    this.listen(this.bigIcon.node, 'touch-end', () => {
      showThing(bigRewardOf(this.info!.config!), this.bigIcon.node);
    });
    this.listen(this.skip.node, 'toggle', () => {
      UserCacheMgr.Ins.setValue(this.skipKey, Number(this.skip.isChecked));
    });
    this.untilHidden(() => {
      this.rest();
      this.wheel.rest();
    });
  }

  // ---------------------------------------------------------------- what is shown

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    const { config } = this.info ?? {};
    this.setTitleImage(this.title);
    this.startCountdown(this.timeLeft);
    this.draws.price = config?.t_const.cost?.[0];
    if (!config) return;
    const { totalCount = 0, remain = 0, limitItems } = this.data ?? {};
    const left = listOf(limitItems);
    this.total.string = `累计次数 ${totalCount}`;
    this.limitTip.string = `再抽${remain}抽，必获得限量奖励`;
    this.showTheme(config);
    this.showGoals(config);
    this.showBigReward(config);
    wheelPrizes(config).forEach((prize, i) => {
      this.slots[i]?.show(prize, left.find(({ item }) => item === prize.itemid)?.remain);
    });
  }

  private showTheme({ t_const }: TagDrawConfig): void {
    const theme = tagDrawThemes[t_const.ui ?? 1];
    if (!theme) return;
    this.scene.source = ResPath.uiPath(`bg/${theme.scene}`);
    for (const flare of this.flares) flare.source = ResPath.commonPath(theme.flare);
    this.arrow.source = ResPath.commonPath(theme.arrow);
    this.arrow.node.y = theme.arrowY;
  }

  private showGoals(config: TagDrawConfig): void {
    const { start, value, max, goals } = goalStage(config, this.data ?? {});
    const { content } = this.goals;
    content!.paddingLeft = content!.spacingX = this.progressBar.node.width / goals.length;
    this.progressBar.targets = goals.map(({ draws }) => draws - start);
    this.progressBar.init(value, max);
    this.goals.items = goals.map(goal => ({
      ...goal,
      onClaim: () => this.actNotifyFirst<TagDrawAction>({ id: TagDrawStep.Claim, cnt: goal.draws }),
    }));
  }

  /** Some goal may bring it, too. */
  private showBigReward(config: TagDrawConfig): void {
    const [kind = 0, code = 0, num = 0] = bigRewardOf(config) ?? [];
    const goal = config.t_goals.find(({ rewards: [thing] }) => code && thing?.[0] === kind && thing[1] === code);
    this.bigIcon.source = (code && EntityFactory.Ins.createByType(kind, code)?.icon) || '';
    this.bigNum.string = num ? NumFormat.formatNum(num, 'X') : '';
    this.bigTip.string = goal ? `成就${goal.cnt}抽必得` : '';
  }

  // ---------------------------------------------------------------- what the player does

  private draw(count: number): void {
    const id = count === 10 ? TagDrawStep.Ten : TagDrawStep.Once;
    this.actNotifyFirst<TagDrawAction>({ id }, { isDraw: true });
  }

  override onActionResult(request: ActRequest, answer: ActAnswer): void {
    if (!request['isDraw']) {
      super.onActionResult(request, answer);
      return;
    }
    const { bigWin, wonItems } = readActData(this.code, answer.info) as TagDrawResult;
    const won = listOf(wonItems);
    const slots = wheelPrizes(this.info!.config!).flatMap(({ itemid }, i) => (won.includes(itemid) ? i : []));
    const onStop = () => (bigWin ? this.celebrate() : this.rest());
    this.held.keep(answer);
    if (this.skip.isChecked || !slots.length) onStop();
    else this.wheel.spinTo(RandomUtil.pick(slots)!, onStop);
  }

  override onActionRefused(request: ActRequest): void {
    super.onActionRefused(request);
    if (request['isDraw']) this.draws.rest();
  }

  /** The big reward grows, and bursts. */
  private celebrate(): void {
    this.bigNum.node.active = this.bigTip.node.active = false;
    this.bigShine.node.active = this.bigBurst.node.active = true;
    this.bigShine.play('idle', false, true);
    tween(this.bigIcon.node).to(0.3, { scale: 2 }).start();
    tween(this.later)
      .delay(0.5)
      .call(() => this.bigBurst.playOnce('idle', () => this.rest()))
      .start();
  }

  /** The wheel stands where it has stopped, and the player sees what is theirs. */
  private rest(): void {
    stopTweens(this.later);
    stopTweens(this.bigIcon.node);
    this.bigIcon.node.scale = BIG_SCALE;
    this.bigBurst.setCompletionListener(undefined);
    this.bigShine.node.active = this.bigBurst.node.active = false;
    this.bigNum.node.active = this.bigTip.node.active = true;
    this.draws.rest();
    this.held.show();
  }
}

sampleArgs(ActTagDrawView, () => {
  BagModule.Ins.setAll([{ code: drawItem[1], num: 120 }]);
  return sampleAct(EATYE.Act413, sampleTagDraw, sampleTagDrawData);
});
