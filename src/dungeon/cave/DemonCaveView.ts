import { ActModule } from '../../activity/ActModule';
import { ActModuleEventType } from '../../activity/ActModuleEventType';
import { ShopEntry } from '../../bag/shop/ShopEntry';
import { ShopType } from '../../bag/shop/ShopType';
import type { BattleRecord } from '../../battle/BattleRecord';
import { FormationTeamBtn } from '../../battle/formation/edit/FormationTeamBtn';
import { BattleModule } from '../../battle/view/BattleModule';
import { BattleModuleEventType } from '../../battle/view/BattleModuleEventType';
import { BattleSceneMgr } from '../../battle/view/BattleSceneMgr';
import { RegisterClass } from '../../core/base/RegisterClass';
import { readJson } from '../../core/base/readJson';
import { ConfigUtil } from '../../core/config/ConfigUtil';
import { ListViewEnum } from '../../core/enums/ListViewEnum';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { BattleResult } from '../../data/BattleEnum';
import { BattleType } from '../../data/BattleType';
import { EntityType } from '../../data/EntityType';
import { FeatureId } from '../../data/FeatureId';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { RewardParser } from '../../net/entity/RewardParser';
import type { SReward } from '../../net/records/SReward';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { CostList } from '../../ui/common/cost/CostList';
import { HelpPopup } from '../../ui/common/help/HelpPopup';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { MainStateEventType } from '../../ui/state/MainStateEventType';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import type { CaveStageCell } from './CaveStageCell';
import type { CaveTabCell } from './CaveTabCell';
import { caves, isOpenToday } from './caveDays';
import { stagesOf } from './caveStages';
import type { DemonCaveRow } from './caveTables';
import { DemonCaveModule } from './DemonCaveModule';
import { DemonCaveModuleEventType } from './DemonCaveModuleEventType';
import { isCardOffered, offerMoreTimes } from './moreTimes';
import { sampleCave } from './sampleCave';

/** It stands for an attempt. */
const TICKET = 30000125;
/** Seconds on the way to another stage. */
const SCROLL_TIME = 0.4;

/** The caves with their stages. Those that are open today can be entered. */
@RegisterClass('DemonCaveView')
export class DemonCaveView extends View {
  override isFullScreen = true;
  private readonly tabs = this.c('tabs', LayoutListView<CaveTabCell>);
  private readonly stages = this.c('stages', ScrollListView<CaveStageCell>);
  private readonly ticket = this.c('ticket', GameSprite);
  private readonly times = this.c('times', GameLabel);
  private readonly addBtn = this.c('addBtn', ColorBtn);
  private readonly costs = this.c('costs', CostList);
  private readonly teamBtn = this.c('teamBtn', FormationTeamBtn);
  private readonly shopBtn = this.c('shopBtn', ColorBtn);
  private readonly helpBtn = this.c('helpBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  /** The player has chosen it. */
  private code = 0;
  /** What sweeps have brought while the player was looking at an earlier reward. */
  private rewards: SReward[] = [];

  protected override onInit(): void {
    this.teamBtn.funcId = FeatureId.DemonCave;
  }

  override onOpen(): void {
    this.code = 0;
    this.scrollToCurrent();
  }

  protected override onShow(): void {
    $hideMian();
    this.untilHidden($showMian);
    this.listen(this.closeBtn, TouchEventType.Click, () => MainStateMgr.Ins.setState(FeatureId.ChallengeTab, true));
    this.listen(this.helpBtn, TouchEventType.Click, () => {
      UIMgr.Ins.open(HelpPopup, ViewLayerType.Tooltip, { helpId: FeatureId.DemonCave });
    });
    this.listen(this.addBtn, TouchEventType.Click, offerMoreTimes);
    this.listen(this.shopBtn, TouchEventType.Click, () => ShopEntry.Ins.open({ shopType: ShopType.BlackMarket }));
    this.listen(this.tabs.node, ListViewEnum.ItemSelected, this.choose);
    this.listen(DemonCaveModule.Ins, DemonCaveModuleEventType.InfoChanged, () => this.refresh());
    this.listen(DemonCaveModule.Ins, DemonCaveModuleEventType.Swept, this.onSwept);
    this.listen(ActModule.Ins, ActModuleEventType.DataUpdated, this.showOffer);
    this.listen(MainStateMgr.Ins, MainStateEventType.RewardPopupClosed, () => this.showReward(this.rewards.shift()));
    this.untilHidden(() => this.showReward(...this.rewards.splice(0)));
    this.followBattles();
  }

  override refresh(): void {
    const { cave } = this;
    this.tabs.items = caves().map(each => ({ cave: each, selected: each === cave }));
    this.stages.updateItems(cave ? stagesOf(cave) : []);
    this.ticket.source = EntityFactory.Ins.createByType(EntityType.Item, TICKET)?.icon ?? '';
    this.times.string = `${DemonCaveModule.Ins.cTimes}/${ConfigUtil.getConfig('caveTimesMax')}`;
    this.showOffer();
    this.costs.setData({
      data: [readJson<[number, number]>(ConfigUtil.getConfig<string>('caveResource'), 'The resource') ?? [0, 0]],
    });
  }

  private showOffer(): void {
    this.addBtn.node.active = isCardOffered();
  }

  /** Nothing on a day of rest. At midnight the chosen one may close. */
  private get cave(): DemonCaveRow | undefined {
    const open = caves().filter(isOpenToday);
    return open.find(({ code }) => code === this.code) ?? open[0];
  }

  private choose(index: number): void {
    this.code = caves()[index]?.code ?? 0;
    this.refresh();
    this.scrollToCurrent();
  }

  private scrollToCurrent(seconds = 0): void {
    const { cave } = this;
    if (cave) this.stages.scrollToIndex(DemonCaveModule.Ins.lastPassed(cave), seconds);
  }

  // ---------------------------------------------------------------- battles and rewards

  /** Each is seen when it comes, and one that came while the player was elsewhere now. */
  private followBattles(): void {
    const show = () => BattleSceneMgr.Ins.show(BattleType.DemonCave);
    this.listen(BattleSceneMgr.Ins, BattleType.DemonCave, show);
    this.listen(BattleModule.Ins, BattleModuleEventType.BattleFinished, this.onBattleFinished);
    show();
    this.untilHidden(() => BattleSceneMgr.Ins.hide(BattleType.DemonCave));
  }

  private onBattleFinished(_battles: BattleModule, [{ battleType, battleResult }]: [BattleRecord]): void {
    if (battleType === BattleType.DemonCave && battleResult === BattleResult.Win) this.scrollToCurrent(SCROLL_TIME);
  }

  private onSwept(_cave: DemonCaveModule, [reward]: [SReward | undefined]): void {
    if (!reward) return;
    if (UIMgr.Ins.isOpen('RewardPopup')) this.rewards.push(reward);
    else this.showReward(reward);
  }

  private showReward(...rewards: (SReward | undefined)[]): void {
    RewardParser.Ins.apply(rewards.filter(reward => reward !== undefined));
  }
}

sampleArgs(DemonCaveView, () => sampleCave());
