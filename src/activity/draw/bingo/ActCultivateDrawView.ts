import { BagModule } from '../../../bag/BagModule';
import type { Thing } from '../../../bag/item/ItemTable';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { listOf } from '../../../core/base/readJson';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { ResPath } from '../../../core/res/ResPath';
import { TimerMgr } from '../../../core/time/TimerMgr';
import { EATYE } from '../../../data/EATYE';
import { costOf } from '../../../hero/growth/costOf';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import type { ItemEntity } from '../../../net/entity/ItemEntity';
import { RewardEntityList } from '../../../net/entity/RewardEntityList';
import { RewardParser } from '../../../net/entity/RewardParser';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ColorCostBtn } from '../../../ui/common/button/ColorCostBtn';
import { RewardPopup } from '../../../ui/common/reward/RewardPopup';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { SegmentProgressBar } from '../../../ui/widgets/SegmentProgressBar';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import type { ActAnswer, ActRequest } from '../../ActActions';
import type { ActModule } from '../../ActModule';
import { readActData } from '../../ActStore';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActView } from '../../view/BaseActView';
import { sampleAct } from '../../view/sampleAct';
import { drawItem } from '../drawItem';
import { AfterRewards } from './AfterRewards';
import { BingoStage } from './BingoStage';
import { cellsOf, innerCell, linesOf, splitByLines } from './bingoBoard';
import {
  type BingoAction,
  type BingoConfig,
  type BingoData,
  type BingoResult,
  BingoStep,
  progressOf,
} from './bingoDraw';
import { bingoLookOf } from './bingoLooks';
import type { CultivateProgressRewardItem } from './CultivateProgressRewardItem';
import { sampleBingo, sampleBingoData } from './sampleBingo';

/** Part of what follows a draw. It calls back when it is over. */
type Stage = (next: () => void) => void;

/** What an action remembers of itself. */
interface Sent {
  step?: BingoStep;
  count?: number;
}

/** Each draw lights a cell, and complete lines bring their reward. */
@RegisterClass('ActCultivateDrawView')
export class ActCultivateDrawView extends BaseActView<BingoConfig, BingoData> {
  private readonly banner = this.c('banner', GameSprite);
  private readonly title = this.c('title', GameSprite);
  private readonly timeLeft = this.c('lb_time', GameLabel);
  private readonly top = this.c('top', SpinePlayer);
  private readonly arrival = this.c('arrival', SpinePlayer);
  private readonly progressBar = this.c('progressBar', SegmentProgressBar);
  private readonly progressNum = this.c('progressNum', GameLabel);
  private readonly goals = this.c('goals', LayoutListView<CultivateProgressRewardItem>);
  private readonly onceBtn = this.c('onceBtn', ColorCostBtn);
  private readonly tenBtn = this.c('tenBtn', ColorCostBtn);
  private readonly resetBtn = this.c('resetBtn', ColorBtn);
  private readonly renewal = this.c('renewal', SpinePlayer);
  private readonly helpBtn = this.c('helpBtn', ColorBtn);
  private readonly stage = new BingoStage();
  /** From a tap until the player has seen everything that it brought. */
  private isBusy = false;
  /** It is the player's already: what a draw has brought by itself, and then with its lines. */
  private unseen: ItemEntity[][] = [];
  private readonly afterRewards = new AfterRewards();
  private resetTimer = 0;

  protected override onInit(): void {
    super.onInit();
    this.stage.init(this.g('stage'));
  }

  private get look() {
    return bingoLookOf(this.code);
  }

  protected override onShow(): void {
    super.onShow();
    const { Click } = TouchEventType;
    this.listen(this.onceBtn, Click, () => this.draw(1, this.info?.config?.[6]));
    this.listen(this.tenBtn, Click, () => this.draw(10, this.info?.config?.[7]));
    this.listen(this.resetBtn, Click, this.startOver);
    this.listen(this.helpBtn, Click, this.showHelp);
    this.afterRewards.listen(this);
    this.untilHidden(() => {
      this.rest();
      this.arrival.node.active = this.renewal.node.active = false;
    });
  }

  // ---------------------------------------------------------------- what is shown

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.rest();
    const { look } = this;
    const { config } = this.info ?? {};
    this.setTitleImage(this.title);
    this.startCountdown(this.timeLeft, '', '后结束');
    this.banner.source = ResPath.extPath('cultivate', look.banner);
    this.top.source = ResPath.spinePath(look.creature);
    [this.onceBtn.string, this.tenBtn.string] = look.captions;
    this.onceBtn.cost = costOf(config?.[6]);
    this.tenBtn.cost = costOf(config?.[7]);
    if (!config) return;
    this.showProgress(config);
    const cells = cellsOf(config, this.data ?? {});
    const isFull = cells.every(({ isDone }) => isDone);
    this.stage.show(cells, look);
    this.onceBtn.node.active = this.tenBtn.node.active = !isFull;
    this.resetBtn.node.active = isFull;
  }

  private showProgress(config: BingoConfig): void {
    const { value, max, goals } = progressOf(config, this.data ?? {});
    const { content, node } = this.goals;
    content!.paddingLeft = content!.spacingX = this.progressBar.node.width / goals.length;
    this.progressNum.string = `${value}/${max}`;
    this.progressBar.targets = goals.map(({ draws }) => draws);
    this.progressBar.init(value, max);
    node.active = goals.length > 0;
    this.goals.items = goals.map(goal => ({ ...goal, onClaim: () => this.claim() }));
  }

  /** New data comes in the middle of what the last draw shows; rewards for draws can be claimed meanwhile. */
  protected override onDataUpdate(acts: ActModule, ids: [id?: number]): void {
    if (!this.isBusy) super.onDataUpdate(acts, ids);
    else if (ids[0] === this.code) this.showProgress(this.info!.config!);
  }

  // ---------------------------------------------------------------- what the player does

  private draw(count: number, costs: readonly Thing[] = []): void {
    if (this.isBusy || !costs.length || !EntityFactory.Ins.checkCost(costs, true)) return;
    this.isBusy = true;
    this.actNotifyFirst<BingoAction>({ id: BingoStep.Draw, count }, { step: BingoStep.Draw, count });
  }

  private startOver(): void {
    this.resetBtn.node.active = false;
    this.actNotifyFirst<BingoAction>({ id: BingoStep.Reset }, { step: BingoStep.Reset });
  }

  private claim(): void {
    this.actNotifyFirst<BingoAction>({ id: BingoStep.Claim });
  }

  override onActionResult(request: ActRequest, answer: ActAnswer): void {
    const { code, step, count = 0 } = request as ActRequest & Sent;
    const isHere = code === this.code;
    if (isHere && step === BingoStep.Draw) {
      this.showDraw(count, answer);
      return;
    }
    super.onActionResult(request, answer);
    if (isHere && step === BingoStep.Reset) {
      this.isBusy = true;
      flash(this.renewal);
      this.resetTimer = TimerMgr.Ins.once(0.5, () => this.refresh());
    }
  }

  // ---------------------------------------------------------------- what follows a draw

  private showDraw(count: number, { info, reward, cost }: ActAnswer): void {
    this.rest(); // a late answer may come in the middle of another one
    this.isBusy = true;
    const config = this.info!.config!;
    const result = readActData(this.code, info) as BingoResult;
    const [lit, done, nowDone] = [this.data?.litCells, this.data?.doneLines, result.doneLines].map(listOf<number>);
    const cells = cellsOf(config, result);
    const lines = linesOf(config[0]).filter(({ id }) => nowDone!.includes(id) && !done!.includes(id));
    const hits = [...new Set(listOf(result.arr3))].map(no => {
      return { cell: innerCell(config[0], no), isNew: !lit!.includes(no) };
    });
    const won = RewardParser.Ins.entitiesIn(reward)?.entites ?? [];
    this.unseen = splitByLines(won, config, listOf(result.arr2));
    RewardParser.Ins.apply(reward, cost, false);
    this.onceBtn.node.active = this.tenBtn.node.active = false;
    this.play([
      next => this.stage.hit(hits, cells, count >= 10, next),
      next => this.showRewards(next),
      next => this.stage.run(lines, cells, next),
      next => this.showRewards(next),
      next => this.stage.flyUp(lines, this.top.node.toWorld(), next),
      next => {
        if (lines.length) flash(this.arrival);
        next();
      },
    ]);
  }

  private play([stage, ...others]: readonly Stage[]): void {
    if (stage) stage(() => this.play(others));
    else this.refresh();
  }

  private showRewards(next: () => void): void {
    const things = this.unseen.shift() ?? [];
    if (!things.length) {
      next();
      return;
    }
    this.afterRewards.wait(next);
    openRewards(things);
  }

  /** Nothing moves any more, and what the player has not seen yet is shown together. */
  private rest(): void {
    const things = this.unseen.flat();
    this.unseen = [];
    this.afterRewards.rest();
    this.isBusy = false;
    TimerMgr.Ins.remove(this.resetTimer);
    this.stage.rest();
    if (things.length) openRewards(things);
  }
}

/** It plays on while the player goes on. */
function flash(light: SpinePlayer): void {
  light.node.active = true;
  light.playOnce('idle', () => {
    light.node.active = false;
  });
}

function openRewards(things: readonly ItemEntity[]): void {
  const rewards = new RewardEntityList();
  for (const thing of things) rewards.add(thing);
  UIMgr.Ins.open(RewardPopup, ViewLayerType.Window, { rewards });
}

sampleArgs(ActCultivateDrawView, () => {
  BagModule.Ins.setAll([{ code: drawItem[1], num: 120 }]);
  return sampleAct(EATYE.Act356, sampleBingo, sampleBingoData);
});
