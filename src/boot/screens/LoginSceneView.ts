import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ResPath } from '../../core/res/ResPath';
import { LoginStateText, LoginStateType } from '../../data/LoginStateType';
import { Switch, SwitchKey } from '../../data/SwitchKey';
import type { Prefab } from '../../engine/assets/Prefab';
import { drivers } from '../../engine/drivers';
import { instantiate } from '../../engine/instantiate';
import { FunnelStepType } from '../../platform/FunnelStepType';
import { SDKEventType } from '../../platform/SDKEventType';
import { SDKMgr } from '../../platform/SDKMgr';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { PrefabLoad } from '../../ui/view/PrefabLoad';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { HeldAsset } from '../../ui/widgets/HeldAsset';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { brandParams } from '../config/brandParams';
import { HostConfig } from '../config/HostConfig';
import { LoginFlowEventType } from '../config/LoginFlowEventType';
import { NoticeAgreementType } from '../config/NoticeAgreementType';
import { AgentEventType, LOGIN_TIMEOUT, type ServerFailure } from '../login/AgentEventType';
import { AgentMgr } from '../login/AgentMgr';
import { LoginFlow } from '../login/LoginFlow';
import { GameMgr } from '../session/GameMgr';
import { leaveStartScreen } from '../start/leaveStartScreen';
import { checkConsent } from './consent';
import { guidePort } from './guidePort';
import { isStopState } from './isStopState';
import { LoginBar } from './LoginBar';
import { LoginStartView } from './LoginStartView';
import { loginFromLink } from './loginFromLink';
import { UNKNOWN_REASON, withHostReason } from './withHostReason';

/** The server is closed. */
const SERVER_CLOSED = 10195;

/** So many taps on the logo within so many milliseconds, and the age button opens the testers' panel. */
const SECRET_TAPS = 3;
const SECRET_TIME = 3500;

/**
 * The title screen: it shows how the login goes, from the end of the start-up until the main screen stands. If the
 * server's switches say so, the player chooses a server here and starts the game; else everything goes on by itself.
 * Its last moments belong to the game already: a connection that is lost then is not the login's.
 */
@RegisterClass('LoginSceneView')
export class LoginSceneView extends View {
  override closeSound = false;
  private readonly screen = this.c('LoginSceneView', ScaleButton);
  private readonly version = this.c('version', GameLabel);
  private readonly tipText = this.c('tipText', GameLabel);
  private readonly progressGroup = this.g('progressGroup');
  /** Holds the start view. */
  private readonly options = this.g('gp_opt');
  private readonly ageBtn = this.c('ageBtn', ColorBtn);
  private readonly logo = this.g('sp_logo');
  private readonly firstBadge = this.g('badge1');
  private readonly secondBadge = this.g('badge2');
  private readonly extraBadge = this.g('badge3');

  private readonly bar = new LoginBar(() => this.close(true));
  private readonly startPrefab = new HeldAsset<Prefab>();
  private readonly startLoad = new PrefabLoad();
  private startView?: LoginStartView;
  /** Why the host has refused the player. */
  private sdkMessage = '';
  /** The login needs the tables and the configuration: whichever comes last begins it. */
  private tablesReady = false;
  /** Milliseconds. */
  private logoTaps: number[] = [];

  constructor() {
    super();
    UIMgr.Ins.pin(LoginSceneView);
  }

  // ---------------------------------------------------------------- opening and closing

  protected override onInit(): void {
    this.bar.init(this.progressGroup);
    this.showState(LoginFlow.Ins.state);
    SDKMgr.Ins.reportStep(FunnelStepType.LoginSceneStart);
  }

  /** At each start of the login. */
  override onOpen(): void {
    this.bar.stop();
    this.tablesReady = false;
    this.showOptions();
    this.showBrand();
    LoginFlow.Ins.loadTables(() => {
      if (!this.isLoaded) return;
      this.tablesReady = true;
      this.doLogin();
    });
    leaveStartScreen();
    $log.setComm({ version: $ver() });
    this.version.string = $ver();
  }

  protected override onShow(): void {
    const flow = LoginFlow.Ins;
    this.listen(flow, LoginFlowEventType.StateChanged, this.onState);
    this.listen(flow, LoginFlowEventType.AccountReady, () => checkConsent() && this.enterUnasked());
    this.listen(flow, LoginFlowEventType.AgreementAccepted, this.enterUnasked);
    this.listen(flow, LoginFlowEventType.NoServer, () => this.onNoServer('暂无可进入的服务器'));
    this.listen(flow, LoginFlowEventType.ServerMaintenance, () => this.onNoServer('服务器维护中！'));
    this.listen(flow, LoginFlowEventType.ServerEntered, this.onServerEntered);
    this.listen(flow, LoginFlowEventType.LoginDone, () => this.bar.finish());

    const agent = AgentMgr.Ins;
    this.listen(agent, AgentEventType.ConfigLoaded, this.onConfig);
    this.listen(agent, AgentEventType.GameServerFail, this.onGameServerFail);
    this.listen(agent, AgentEventType.AccountServerFail, this.onAccountServerFail);
    this.listen(SDKMgr.Ins, SDKEventType.LoginFail, this.onHostRefusal);

    this.listen(this.screen, TouchEventType.TouchEnd, this.onTap);
    this.listen(this.logo, 'touch-end', this.onLogoTap);
    this.listen(this.ageBtn, TouchEventType.Click, this.onAge);
  }

  protected override onClose(): void {
    this.bar.stop();
    this.startView?.dispose();
    this.startView = undefined;
    if (this.startLoad.isRunning) this.startLoad.cancel();
    this.startPrefab.set(undefined);
    UIMgr.Ins.unpin(LoginSceneView);
  }

  /** Some hosts show these things themselves. */
  private showBrand(): void {
    for (const [part, name] of Object.entries(brandParams)) {
      this[part as keyof typeof brandParams].active = !$pf(name, 0);
    }
  }

  // ---------------------------------------------------------------- the start view

  private get hasStartView(): boolean {
    return Boolean(SDKMgr.Ins.getSwitch<unknown>(Switch.StartView, 0));
  }

  private showOptions(): void {
    const { hasStartView } = this;
    this.progressGroup.active = true;
    this.options.active = hasStartView;
    if (!hasStartView) guidePort.isSkipped = Boolean(SDKMgr.Ins.getSwitch<unknown>(Switch.GuideOption, false));
    else if (this.startView) this.openStartView();
    else if (!this.startLoad.isRunning) {
      this.startLoad.start(
        ResPath.prefabPath('LoginStartView'),
        (_error, prefab) => prefab && this.addStartView(prefab),
      );
    }
  }

  private addStartView(prefab: Prefab): void {
    this.startPrefab.set(prefab);
    const node = instantiate(prefab);
    this.options.addChild(node);
    this.startView = new LoginStartView();
    this.startView.sdkMessage = this.sdkMessage;
    this.startView.init(node);
    this.openStartView();
  }

  private openStartView(): void {
    this.progressGroup.active = false;
    this.startView!.onOpen();
    this.startView!.showRoot();
  }

  // ---------------------------------------------------------------- the login

  private onConfig(): void {
    this.showOptions();
    this.showBrand();
    this.doLogin();
  }

  private doLogin(): void {
    if (!this.tablesReady || !HostConfig.Ins.cfgLoaded) return;
    const logIn = () => {
      if (!loginFromLink()) LoginFlow.Ins.doLogin();
      if (!this.hasStartView) this.startProgress();
    };
    const gate = globalThis.$readyGate;
    if (gate) gate(logIn);
    else logIn();
  }

  /** Where there is a start view, the player does it, and perhaps has already. */
  private enterUnasked(): void {
    if (this.hasStartView) this.startView?.startIfAsked();
    else LoginFlow.Ins.enterGame();
  }

  private onServerEntered(): void {
    if (!this.hasStartView) return;
    this.showState(LoginStateType.LoadingBundle);
    this.progressGroup.active = true;
    this.options.active = false;
    this.startProgress();
  }

  private startProgress(): void {
    SDKMgr.Ins.sdk.loading();
    this.bar.start();
  }

  // ---------------------------------------------------------------- what the player reads

  private onState(flow: LoginFlow, [state]: [LoginStateType]): void {
    if (GameMgr.Ins.inGame) return;
    this.showState(state);
    if (isStopState(flow.state)) this.bar.stop();
  }

  /** In a state without a text the last one stays. */
  private showState(state: LoginStateType): void {
    const text = LoginStateText[state];
    if (text) this.tipText.string = withHostReason(state, text, this.sdkMessage);
  }

  private onHostRefusal(_: SDKMgr, [reason = UNKNOWN_REASON]: [string?]): void {
    this.sdkMessage = reason;
    this.showState(LoginFlow.Ins.state);
  }

  private onNoServer(text: string): void {
    this.tipText.string = text;
    this.showOptions();
    this.bar.stop();
  }

  private onGameServerFail(): void {
    if (!GameMgr.Ins.inGame) this.showOptions();
  }

  /** The player may choose another server. */
  private onAccountServerFail(_: AgentMgr, [failure]: [ServerFailure?]): void {
    if (failure?.errorCode !== SERVER_CLOSED && failure?.failReason !== LOGIN_TIMEOUT) return;
    this.showOptions();
    this.bar.stop();
  }

  // ---------------------------------------------------------------- taps

  private onTap(): void {
    const { state } = LoginFlow.Ins;
    if (GameMgr.Ins.inGame) return;
    if (isStopState(state)) {
      LoginFlow.Ins.start();
      this.startProgress();
    } else if (state === LoginStateType.ServerReady && !this.hasStartView && !AgentMgr.Ins.currentServer) {
      // The player has closed the list without a choice.
      UIMgr.Ins.open('ServerListView', ViewLayerType.Window);
    }
  }

  private onLogoTap(): void {
    this.logoTaps = [...this.logoTaps, drivers.clock.now()].slice(-SECRET_TAPS);
  }

  private onAge(): void {
    const [first = 0] = this.logoTaps;
    const isTester = this.logoTaps.length === SECRET_TAPS && drivers.clock.now() - first < SECRET_TIME;
    if (isTester) UIMgr.Ins.open('AccountInfoPopup', ViewLayerType.Window);
    else UIMgr.Ins.open('NoticeAgreementPopup', ViewLayerType.Window, { kind: NoticeAgreementType.Age16 });
  }
}

sampleArgs(LoginSceneView, () => {
  HostConfig.Ins.switches[SwitchKey[Switch.StartView]] = 1;
  return undefined;
});
