import { achievements } from '../../../arena/rank/RankBoardConfig';
import { BagModule } from '../../../bag/BagModule';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { listOf } from '../../../core/base/readJson';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import { activityDotKey } from '../../../data/RedDotKey';
import { Toggle } from '../../../engine/components/Toggle';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { CostList } from '../../../ui/common/cost/CostList';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { dotWhileShown } from '../../../ui/common/reddot/dotWhileShown';
import { TabPopup } from '../../../ui/common/tab/TabPopup';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { GreyEffect } from '../../../ui/widgets/GreyEffect';
import { ProgressBarEx } from '../../../ui/widgets/ProgressBarEx';
import type { ActAnswer, ActRequest } from '../../ActActions';
import { ActHelpTable } from '../../ActHelpTable';
import { ActModule } from '../../ActModule';
import { readActData } from '../../ActStore';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActView } from '../../view/BaseActView';
import { HeldReward } from '../../view/HeldReward';
import { sampleAct } from '../../view/sampleAct';
import { DrawButtons } from '../DrawButtons';
import { drawItem } from '../drawItem';
import { LapBoard } from './LapBoard';
import {
  currentGoal,
  goalRows,
  type LapClaim,
  type LapConfig,
  type LapData,
  type LapResult,
  type LapThrow,
} from './laps';
import { sampleLapData, sampleLaps } from './sampleLaps';

/** The player throws a die, and their figure walks round and round over a board full of rewards. */
@RegisterClass('ActLapBoardView')
export class ActLapBoardView extends BaseActView<LapConfig, LapData> {
  private readonly title = this.c('title', GameSprite);
  private readonly timeLeft = this.c('lb_time', GameLabel);
  private readonly laps = this.c('laps', GameLabel);
  private readonly goalText = this.c('goalText', GameLabel);
  private readonly goalIcon = this.c('goalIcon', ItemIcon);
  private readonly goalGrey = this.c('goalIcon', GreyEffect);
  private readonly goalBar = this.c('goalBar', ProgressBarEx);
  private readonly goalNum = this.c('goalNum', GameLabel);
  private readonly goalGot = this.g('goalGot');
  private readonly claimBtn = this.c('claimBtn', ColorBtn);
  private readonly detailsBtn = this.c('detailsBtn', ColorBtn);
  private readonly owned = this.c('owned', CostList);
  private readonly skip = this.c('skip', Toggle);
  private readonly helpBtn = this.c('helpBtn', ColorBtn);
  private readonly marketBtn = this.c('marketBtn', ColorBtn);
  private readonly board = new LapBoard();
  private readonly draws = new DrawButtons(this, count => this.actNotifyFirst<LapThrow>({ count }, { isThrow: true }));
  private readonly held = new HeldReward();

  protected override onInit(): void {
    super.onInit();
    this.board.init(this.g('board'));
  }

  private get market(): number {
    return ActHelpTable.get(this.code)?.linkAct ?? 0;
  }

  protected override onShow(): void {
    super.onShow();
    const { Click } = TouchEventType;
    this.draws.listen();
    this.listen(this.claimBtn, Click, this.claim);
    this.listen(this.goalIcon.node, 'touch-end', this.claim);
    this.listen(this.detailsBtn, Click, this.showGoals);
    this.listen(this.helpBtn, Click, () => ActModule.Ins.openHelp(this.code));
    this.listen(this.marketBtn, Click, () => {
      if (this.market) ActModule.Ins.openAct(this.market);
      else toast.show('找不到对应活动');
    });
    dotWhileShown(this, activityDotKey(this.market || EATYE.Act28), this.marketBtn.node, { scale: 0.6 });
    this.board.showRoot();
    this.untilHidden(() => {
      this.board.hide();
      this.held.show();
    });
  }

  // ---------------------------------------------------------------- what is shown

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    const { config } = this.info ?? {};
    this.setTitleImage(this.title);
    this.startCountdown(this.timeLeft, '活动倒计时：');
    if (!config) return;
    const [cost] = config[1];
    this.draws.price = cost;
    this.owned.showOwned(cost);
    this.showGoal(config);
    this.board.show(config, this.data?.id ?? 0);
  }

  private showGoal(config: LapConfig): void {
    const { laps = 0 } = this.data ?? {};
    const { goal, rewards, state } = currentGoal(config, this.data ?? {});
    const [[kind, code, num] = [0, 0, 0]] = rewards;
    const isDone = state === GoodsState.RECEIVED;
    const canClaim = state === GoodsState.CANGET;
    this.laps.string = `第${laps}圈`;
    this.goalText.string = `完成${goal}圈可获得`;
    this.goalBar.init(laps, isDone ? laps : goal);
    this.goalNum.string = isDone ? '已完成' : `${laps}/${goal}`;
    this.goalIcon.data = { kind, code, num };
    this.goalGrey.enabled = isDone;
    this.goalIcon.touchEnabled = !canClaim;
    this.goalGot.active = isDone;
    this.claimBtn.node.active = canClaim;
    this.detailsBtn.node.active = !canClaim;
  }

  private showGoals(): void {
    const { config } = this.info ?? {};
    if (!config) return; // around midnight it is on its way
    const rows = () => goalRows(config, this.data ?? {});
    UIMgr.Ins.open(TabPopup, ViewLayerType.Window, { tabConfigs: [achievements(['圈数', '奖励'], rows)] });
  }

  // ---------------------------------------------------------------- what the player does

  private claim(): void {
    const { config } = this.info ?? {};
    if (!config) return;
    const { goal, state } = currentGoal(config, this.data ?? {});
    if (state === GoodsState.CANGET) this.act<LapClaim>({ id: goal });
  }

  override onActionResult(request: ActRequest, answer: ActAnswer): void {
    const { steps } = readActData(this.code, answer.info) as LapResult;
    const throws = listOf<number>(steps).filter(count => count > 0);
    if (throws.length) {
      this.held.keep(answer);
      this.board.play(throws, this.skip.isChecked, () => this.rest());
    } else {
      super.onActionResult(request, answer);
      if (request['isThrow']) this.draws.rest();
    }
  }

  override onActionRefused(request: ActRequest): void {
    super.onActionRefused(request);
    if (request['isThrow']) this.draws.rest();
  }

  /** The figure has arrived. */
  private rest(): void {
    this.draws.rest();
    this.held.show();
    this.refresh();
  }
}

sampleArgs(ActLapBoardView, () => {
  BagModule.Ins.setAll([{ code: drawItem[1], num: 120 }]);
  return sampleAct(EATYE.Act343, sampleLaps, sampleLapData);
});
