import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { FeatureId } from '../../data/FeatureId';
import { RoleModule } from '../../player/RoleModule';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { HelpPopup } from '../../ui/common/help/HelpPopup';
import { SubViewHost } from '../../ui/view/SubViewHost';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { TabBar } from '../../ui/widgets/TabBar';
import { HighPVPStageType } from './championshipClock';
import { ChampionshipTab, currentTabs, firstTab, tabRecords, viewOf } from './championshipTabs';
import { editLineup } from './editLineup';
import { HighPVPModule } from './HighPVPModule';
import { HighPVPModuleEventType } from './HighPVPModuleEventType';
import { sampleChampionship } from './sampleChampionship';

/** All about the season that runs, each in a tab. Which tabs there are changes with the stage. */
@RegisterClass('HighPVPMainView')
export class HighPVPMainView extends View {
  override isFullScreen = true;
  private readonly seasonLabel = this.c('seasonLabel', GameLabel);
  private readonly tabbar = this.c('tabbar', TabBar);
  private readonly pages = this.c('pages', SubViewHost);
  private readonly helpBtn = this.c('helpBtn', ColorBtn);
  private readonly lineupBtn = this.c('lineupBtn', ColorBtn);
  private readonly betsBtn = this.c('betsBtn', ColorBtn);
  private readonly matchesBtn = this.c('matchesBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private tab?: ChampionshipTab;
  /** For which the tabs were made. */
  private moment = '';

  protected override onInit(): void {
    this.tabbar.onSelect = tab => this.selectTab(tab);
  }

  override onOpen(): void {
    this.tab = undefined;
    this.makeTabs();
  }

  private makeTabs(): void {
    this.moment = currentMoment();
    const tabs = currentTabs();
    this.tabbar.setData(tabRecords(tabs));
    const { tab } = this;
    this.tab = undefined;
    this.tabbar.select(tab !== undefined && tabs.includes(tab) ? tab : firstTab(tabs));
  }

  private selectTab(tab: ChampionshipTab, stage = HighPVPModule.Ins.currentStage()): void {
    if (tab === this.tab) return;
    this.tab = tab;
    this.pages.open(viewOf(tab, stage));
    this.refresh();
  }

  protected override onShow(): void {
    const module = HighPVPModule.Ins;
    this.listen(module, HighPVPModuleEventType.InfoChanged, this.onInfo);
    this.listen(module, HighPVPModuleEventType.ShowOverview, (_, [stage]: [HighPVPStageType?]) => {
      this.tabbar.select(ChampionshipTab.Overview, false);
      this.selectTab(ChampionshipTab.Overview, stage);
    });
    this.listen(this.lineupBtn, TouchEventType.Click, editLineup);
    this.listen(this.betsBtn, TouchEventType.Click, () => {
      UIMgr.Ins.open('HighPVPHisGuessView', ViewLayerType.Window);
    });
    this.listen(this.matchesBtn, TouchEventType.Click, () => {
      UIMgr.Ins.open('HighPVPBattleRecordView', ViewLayerType.Window, { roleId: RoleModule.Ins.info?.roleId });
    });
    this.listen(this.helpBtn, TouchEventType.Click, () => {
      UIMgr.Ins.open(HelpPopup, ViewLayerType.Tooltip, { helpId: FeatureId.HighPVP });
    });
    this.listen(this.closeBtn, TouchEventType.Click, this.leave);
  }

  /** The season may be over, or there is more to see than before. */
  private onInfo(): void {
    if (!HighPVPModule.Ins.inSeason()) this.leave();
    else this.refresh();
  }

  override refresh(): void {
    if (this.moment !== currentMoment()) this.makeTabs();
    const module = HighPVPModule.Ins;
    const stage = module.currentStage();
    const isOwn = this.tab === ChampionshipTab.Own && stage !== undefined && module.selfStage() !== undefined;
    this.seasonLabel.string = module.seasonLabel;
    this.lineupBtn.node.active = this.matchesBtn.node.active = isOwn;
    this.betsBtn.node.active = isOwn && stage !== HighPVPStageType.Group;
  }

  private leave(): void {
    UIMgr.Ins.open('HighPVPHallView', ViewLayerType.Screen);
  }
}

const currentMoment = () => [HighPVPModule.Ins.currentStage(), ...currentTabs()].join();

sampleArgs(HighPVPMainView, () => void sampleChampionship());
