import { RankModule } from '../../arena/rank/RankModule';
import type { BattleRecord } from '../../battle/BattleRecord';
import { StageInfoPopup } from '../../battle/formation/preview/StageInfoPopup';
import { BattleModule } from '../../battle/view/BattleModule';
import { BattleModuleEventType } from '../../battle/view/BattleModuleEventType';
import { BattleSceneMgr } from '../../battle/view/BattleSceneMgr';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { BattleResult } from '../../data/BattleEnum';
import { BattleType } from '../../data/BattleType';
import { FeatureId } from '../../data/FeatureId';
import { GoodsState } from '../../data/GoodsState';
import { RankSubType, RankType } from '../../data/RankType';
import { RedDotKey } from '../../data/RedDotKey';
import { HeroSpine } from '../../hero/model/HeroSpine';
import type { RankEntry } from '../../net/records/RankEntry';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { HelpPopup } from '../../ui/common/help/HelpPopup';
import { dotWhileShown } from '../../ui/common/reddot/dotWhileShown';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { sampleUnderworld } from './sampleUnderworld';
import type { UnderworldFloorCell } from './UnderworldFloorCell';
import { UnderworldRewardTable } from './UnderworldRewardTable';
import { UnderworldTowerModule } from './UnderworldTowerModule';
import { UnderworldTowerModuleEventType } from './UnderworldTowerModuleEventType';
import { UnderworldTowerProxy } from './UnderworldTowerProxy';
import { UnderworldWalker } from './UnderworldWalker';

const podium = [1, 2, 3];

/** The floors of the underworld, and the player's figure on the last one that they have passed. */
@RegisterClass('UnderworldTowerView')
export class UnderworldTowerView extends View {
  override isFullScreen = true;
  private readonly floors = this.c('floors', ScrollListView<UnderworldFloorCell>);
  private readonly figure = this.c('figure', HeroSpine);
  private readonly leaders = podium.map(rank => this.c(`leader${rank}`, GameLabel));
  private readonly goalIcon = this.c('goalIcon', GameSprite);
  private readonly goalText = this.c('goalText', GameLabel);
  private readonly goalBtn = this.c('goalBtn', ColorBtn);
  private readonly rankBtn = this.c('rankBtn', ColorBtn);
  private readonly dailyBtn = this.c('dailyBtn', ColorBtn);
  private readonly challengeBtn = this.c('challengeBtn', ColorBtn);
  private readonly helpBtn = this.c('helpBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private walker!: UnderworldWalker;
  /** From a tap on the challenge until the figure stands on its floor again. */
  private isBusy = false;

  protected override onInit(): void {
    this.walker = new UnderworldWalker(this.floors, this.figure);
  }

  override onOpen(): void {
    this.walker.enter();
    this.nameLeaders([]);
  }

  protected override onShow(): void {
    $hideMian();
    this.untilHidden($showMian);
    this.untilHidden(() => this.walker.stop());
    this.listen(this.floors.content!.parent!, 'size-changed', () => this.walker.follow(0));
    const open = (view: string, args?: object) => () => UIMgr.Ins.open(view, ViewLayerType.Window, args);
    this.listen(this.closeBtn, TouchEventType.Click, () => MainStateMgr.Ins.setState(FeatureId.ChallengeTab, true));
    this.listen(this.helpBtn, TouchEventType.Click, () => {
      UIMgr.Ins.open(HelpPopup, ViewLayerType.Tooltip, { helpId: FeatureId.UnderworldTower });
    });
    this.listen(this.rankBtn, TouchEventType.Click, open('TabPopup', { boardKey: 'UnderworldTowerBoard' }));
    this.listen(this.goalBtn, TouchEventType.Click, open('UnderworldGoalPopup'));
    this.listen(this.dailyBtn, TouchEventType.Click, this.showDaily);
    this.listen(this.challengeBtn, TouchEventType.Click, this.challenge);
    const tower = UnderworldTowerModule.Ins;
    this.listen(tower, UnderworldTowerModuleEventType.InfoLoaded, () => this.refresh());
    this.listen(tower, UnderworldTowerModuleEventType.RewardClaimed, this.showGoal);
    this.listen(BattleModule.Ins, BattleModuleEventType.BattleFinished, this.onBattleFinished);
    dotWhileShown(this, RedDotKey.UnderworldFloor, this.dailyBtn.node);
    dotWhileShown(this, RedDotKey.UnderworldLevelReward, this.goalBtn.node);
    BattleSceneMgr.Ins.show(BattleType.UnderworldTower);
    this.untilHidden(() => BattleSceneMgr.Ins.hide(BattleType.UnderworldTower));
  }

  /** A battle that the player still sees tells itself how it ends. */
  override refresh(): void {
    this.showLeaders();
    if (BattleModule.Ins.getScene(BattleType.UnderworldTower)?.hasBattles && this.floors.items.length) return;
    this.showFloors();
    this.standBack();
    this.showGoal();
  }

  private showFloors(): void {
    const rows = UnderworldRewardTable.store.getValues().toArray();
    this.floors.updateItems(rows.sort((a, b) => b.id - a.id).map(row => ({ row })));
  }

  /** What the next goal brings, and how far it is. */
  private showGoal(): void {
    const tower = UnderworldTowerModule.Ins;
    const next = tower.goals.find(({ id }) => tower.goalState(id) !== GoodsState.RECEIVED);
    const shown = next ?? tower.goals.at(-1);
    this.goalBtn.node.active = shown !== undefined;
    this.goalIcon.source = shown?.goalReward?.entites.first()?.icon ?? '';
    if (!next) this.goalText.string = '达标奖励';
    else this.goalText.string = next.id > tower.floor ? `差${next.id - tower.floor}层` : '可领取';
  }

  private showLeaders(): void {
    RankModule.Ins.requestRank(RankType.UnderworldTowerRank, RankSubType.Zero, 0, ({ ranks = [] }) => {
      if (this.isFocus) this.nameLeaders(ranks);
    });
  }

  private nameLeaders(ranks: readonly RankEntry[]): void {
    podium.forEach((rank, i) => {
      this.leaders[i]!.string = ranks.find(entry => entry.rank === rank)?.playerBaseInfo?.name || '虚位以待';
    });
  }

  private showDaily(): void {
    const { floor, daily } = UnderworldTowerModule.Ins;
    if (floor && daily.reward) UIMgr.Ins.open('UnderworldDailyPopup', ViewLayerType.Window);
    else toast.show('暂无可领取奖励');
  }

  // ---------------------------------------------------------------- the next floor

  private readonly standBack = (): void => {
    this.isBusy = false;
    this.walker.standOn(UnderworldTowerModule.Ins.floor);
  };

  private challenge(): void {
    if (this.isBusy) return;
    const { floor } = UnderworldTowerModule.Ins;
    if (!UnderworldRewardTable.get(floor + 1)) {
      toast.show('已通关');
      return;
    }
    this.isBusy = true;
    const showStage = UIMgr.Ins.whileHere(() => this.showStage(floor + 1));
    this.walker.runToEnemy(floor, () => {
      showStage();
      if (!UIMgr.Ins.isOpen(StageInfoPopup)) this.standBack();
    });
  }

  private showStage(floor: number): void {
    const { monsters, power, passReward } = UnderworldRewardTable.get(floor)!;
    UIMgr.Ins.open(StageInfoPopup, ViewLayerType.Window, {
      monsters,
      power,
      rewardItems: passReward?.entites.toArray(),
      showTeamBtn: true,
      onChallenge: () => {
        UnderworldTowerProxy.Ins.fight(this.standBack);
        return true;
      },
      onCloseCb: this.standBack,
    });
  }

  private onBattleFinished(_battles: BattleModule, [{ battleType, battleResult }]: [BattleRecord]): void {
    if (battleType !== BattleType.UnderworldTower) return;
    if (battleResult !== BattleResult.Win) {
      this.standBack();
      return;
    }
    this.showFloors();
    this.showGoal();
    this.showLeaders();
    this.walker.runUpTo(UnderworldTowerModule.Ins.floor, () => {
      this.isBusy = false;
    });
  }
}

sampleArgs(UnderworldTowerView, () => sampleUnderworld());
