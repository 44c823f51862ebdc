import { ActModule } from '../../activity/ActModule';
import { ActModuleEventType } from '../../activity/ActModuleEventType';
import { BattleModule } from '../../battle/view/BattleModule';
import { BattleSceneMgr } from '../../battle/view/BattleSceneMgr';
import { BattleSceneLink } from '../../battle/view/scene/BattleSceneLink';
import { RegisterClass } from '../../core/base/RegisterClass';
import { DeviceInfo } from '../../core/device/DeviceInfo';
import { CurrencyType } from '../../core/enums/CurrencyType';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { BattleType } from '../../data/BattleType';
import { EntityType } from '../../data/EntityType';
import { FeatureId } from '../../data/FeatureId';
import { RedDotKey } from '../../data/RedDotKey';
import { SoundName } from '../../data/SoundName';
import { Switch, SwitchKey } from '../../data/SwitchKey';
import { Toggle } from '../../engine/components/Toggle';
import { Widget } from '../../engine/components/Widget';
import type { PointLike } from '../../engine/math';
import type { Node } from '../../engine/Node';
import { SDKMgr } from '../../platform/SDKMgr';
import { RoleModule } from '../../player/RoleModule';
import { RoleModuleEventType } from '../../player/RoleModuleEventType';
import { PayGoodsModule } from '../../player/recharge/PayGoodsModule';
import { RechargeEventType } from '../../player/recharge/RechargeEventType';
import { ChatPreviewPanel } from '../../social/chat/ChatPreviewPanel';
import { AudioMgr } from '../../ui/audio/AudioMgr';
import { CostList } from '../../ui/common/cost/CostList';
import type { NodePanel } from '../../ui/view/NodePanel';
import { sampleArgs } from '../../ui/view/samples';
import { View } from '../../ui/view/View';
import { RiskModule } from '../RiskModule';
import { RiskModuleEventType } from '../RiskModuleEventType';
import './buttons/activityButtons';
import './buttons/featureButtons';
import './buttons/platformButtons';
import { MainBtnLayout } from './MainBtnLayout';
import { HomeCoinGain } from './panels/HomeCoinGain';
import { HomeEntries } from './panels/HomeEntries';
import { HomeHead } from './panels/HomeHead';
import { HomeIncome } from './panels/HomeIncome';
import { HomeRecord } from './panels/HomeRecord';
import { HomeSidePanel } from './panels/HomeSidePanel';
import { HomeStage } from './panels/HomeStage';
import { sampleHome } from './sampleHome';

const { InfoListChanged, InfoUpdated, DataUpdated } = ActModuleEventType;

/** The main screen, to which the player always returns. Each of its parts is a panel of its own. */
@RegisterClass('HangupView')
export class HangupView extends View {
  override keepCached = true;
  override closeSound = false;
  private readonly battleNode = this.g('battle');
  private readonly costs = this.c('costs', CostList);
  private readonly payCosts = this.c('payCosts', CostList);
  private readonly chatNode = this.g('gp_chat');
  private readonly replayToggle = this.c('gp_test', Toggle);
  /** Each runs the node that is called like its class. */
  private readonly panels: readonly NodePanel[] = [
    new HomeHead(),
    new HomeStage(),
    new HomeIncome(),
    new HomeCoinGain(),
    new HomeEntries(),
    new HomeRecord(),
    new HomeSidePanel(),
  ];
  private buttons?: MainBtnLayout;
  private battle?: BattleSceneLink;
  private chatStrip?: ChatPreviewPanel;

  /** The main screen closes only by giving way to another one. */
  override close(): void {}

  /** By `BTN_ID`, for the tutorial. */
  getButton(id: number): Node | undefined {
    return this.buttons?.getNode(id);
  }

  /** Where the player's figure stands, in the world: for the tutorial. */
  get figurePos(): PointLike | undefined {
    return this.battle?.scene.ctrl.toWorld(RiskModule.Ins.rolePos);
  }

  protected override onInit(): void {
    for (const panel of this.panels) panel.init(this.g(panel.name));
    const areas = ['TOP', 'RIGHT', 'RIGHT2', 'GAME', 'LEFT', 'FEATURE', 'EXTRA2', 'EXTRA3'];
    this.buttons = new MainBtnLayout(
      { ...Object.fromEntries(areas.map(name => [name, this.g(name)])), GRID: this.g('RIGHT3') },
      { LEFT: this.g('sideBox'), FEATURE: this.g('dock') },
      this.g('expandBtn'),
    );
    if (DeviceInfo.Ins.IsXyx && SDKMgr.Ins.getSwitch(Switch.HostLayout, 1) === 1) this.makeRoomForHost();
    this.replayToggle.isChecked = RiskModule.Ins.replayOnEnd;
  }

  /** The host has buttons of its own in the upper right corner. */
  private makeRoomForHost(): void {
    this.c('HomeHead', Widget).top = -20;
    this.g('bg_add').x = 40;
  }

  override refresh(): void {
    this.buttons!.layoutAll(true);
    this.costs.setData({ data: [CurrencyType.Diamond, CurrencyType.Gold].map(id => [EntityType.Currency, id, true]) });
    this.drawPayCurrency();
    if (!this.isShown) return;
    this.drawChat();
    for (const panel of this.panels) panel.refresh();
  }

  protected override onShow(): void {
    for (const panel of this.panels) panel.showRoot();
    this.untilHidden(() => {
      for (const panel of this.panels) panel.hide();
    });
    this.showBattle();
    this.listen(RiskModule.Ins, RiskModuleEventType.BattleOpen, this.showBattle);
    const { buttons } = this;
    this.listen(RiskModule.Ins, RiskModuleEventType.StageInfoSet, () => buttons!.layoutAll());
    this.listen(RiskModule.Ins, RiskModuleEventType.ActDataReady, () => buttons!.layoutGrid(true));
    for (const type of [InfoListChanged, InfoUpdated, DataUpdated]) {
      this.listen(ActModule.Ins, type, () => buttons!.layoutArea('RIGHT'));
    }
    this.listen(RoleModule.Ins, RoleModuleEventType.RoleInfoChanged, () => this.refresh());
    this.listen(PayGoodsModule.Ins, RechargeEventType.VoucherMarketChanged, this.drawPayCurrency);
    this.listen(this.replayToggle.node, 'toggle', () => {
      RiskModule.Ins.replayOnEnd = this.replayToggle.isChecked;
    });
    this.drawChat();
    this.tellSeen(this.visible);
  }

  protected override onHide(): void {
    this.tellSeen(false);
    this.battle?.unlink(BattleSceneMgr.Ins.battleLayer);
    this.chatStrip?.hide();
  }

  protected override onVisibleChanged(): void {
    if (!this.isShown) return;
    this.tellSeen(this.visible);
    this.battle?.scene.focus(this.visible);
  }

  protected override onClose(): void {
    AudioMgr.Ins.playSound(SoundName.MainTabClose);
  }

  protected override onDestroy(): void {
    this.buttons!.clear();
    this.battle?.clear(false);
    this.battle = undefined;
    this.chatStrip?.dispose();
    this.chatStrip = undefined;
  }

  /** The next one begins. At the login this screen may be there before the adventure. */
  private showBattle(): void {
    if (this.battle?.isLinked) this.battle.start();
    else if (BattleModule.Ins.getBattleConfig(BattleType.Risk)) {
      this.battle ??= new BattleSceneLink(BattleSceneMgr.Ins.getScene(BattleType.Risk));
      this.battle.link({}, this.battleNode);
    }
  }

  /** Some hosts show a button for their customer service together with this screen. */
  private tellSeen(visible: boolean): void {
    RiskModule.Ins.showIntro = visible;
    if (SDKMgr.Ins.getSwitch<unknown>(SwitchKey.TouTiao, 0)) SDKMgr.Ins.sdk.cmd({ kind: 'TTKefu', visible });
  }

  private drawPayCurrency(): void {
    const { payItemShown, payItemCode } = PayGoodsModule.Ins;
    const isShown = payItemShown && !$pf(SwitchKey[Switch.AdHidden]!, 0);
    this.payCosts.setData({ data: isShown ? [[EntityType.Item, payItemCode, true]] : [] });
  }

  private drawChat(): void {
    const isOn = SDKMgr.Ins.getSwitch<number>(Switch.ChatWorld, 0) === 1;
    const isOpen = isOn && FunctionOpenMgr.Ins.checkOpen(FeatureId.ChatWorldFunc, false).allow;
    if (!isOpen) {
      this.chatStrip?.hide();
      return;
    }
    if (!this.chatStrip) {
      this.chatStrip = new ChatPreviewPanel();
      this.chatStrip.init(this.chatNode);
    }
    const noticeParams = { x: 220, y: 40, scale: 1, showNum: true };
    this.chatStrip.onOpen({ redDotKey: RedDotKey.ChatMain, noticeParams });
    this.chatStrip.showRoot();
  }
}

sampleArgs(HangupView, sampleHome);
