import { BaseComponent } from '../core/base/BaseComponent';
import { ModuleRegistry } from '../core/base/ModuleRegistry';
import { RegisterClass } from '../core/base/RegisterClass';
import { DeviceInfo } from '../core/device/DeviceInfo';
import { RawAssetLoader } from '../core/res/RawAssetLoader';
import { ResMgr } from '../core/res/ResMgr';
import { ResPath } from '../core/res/ResPath';
import { remoteFiles } from '../core/settings';
import { TickMgr } from '../core/time/TickMgr';
import { TimerMgr } from '../core/time/TimerMgr';
import type { Component } from '../engine/Component';
import { Widget } from '../engine/components/Widget';
import { engine } from '../engine/Engine';
import { Node } from '../engine/Node';
import { readAnswer } from '../net/web/readAnswer';
import { FunnelStepType } from '../platform/FunnelStepType';
import { SDKMgr } from '../platform/SDKMgr';
import { SettingModule } from '../tools/settings/SettingModule';
import { AudioMgr } from '../ui/audio/AudioMgr';
import { NoticeKind } from '../ui/state/GameNotices';
import { applyRoleData } from '../ui/state/loginData';
import { MainStateMgr } from '../ui/state/MainStateMgr';
import { frameWideScreens } from '../ui/view/top/SideFrameView';
import { UIMgr } from '../ui/view/UIMgr';
import { sceneData } from '../ui/widgets/DataSceneDriver';
import { LoginFlowEventType } from './config/LoginFlowEventType';
import type { VersionAnswer } from './config/VersionConfig';
import { AgentMgr } from './login/AgentMgr';
import { LoginFlow } from './login/LoginFlow';
import { mainPort } from './login/mainPort';
import { callHook } from './login/pageHooks';
import { makeJsonTolerant } from './login/tolerantJson';
import { GameMgr } from './session/GameMgr';
import type { InitDataR } from './session/SystemMsg';
import { fitDesign } from './start/fitDesign';
import './login/fillPorts';
import './session/BackgroundMgr';
import './session/RestartPopup';

/** Seconds. */
const UNUSED_ASSET_TIME = 60;
const UNUSED_ASSET_CHECK = 10;
const CLOSED_VIEW_TIME = 60;
const AUDIO_DELAY = 1;

/** The root of the game. It prepares what everything needs, starts the login, and opens the game for who is in. */
@RegisterClass('Main')
export class Main extends BaseComponent {
  /** The start screen. */
  wxComponent?: Component;
  private readonly battleLayer = new Node('battle');

  override onLoad(): void {
    SDKMgr.Ins.reportStep(FunnelStepType.GameInit);
    engine.showStats(false);
    ResMgr.resInstance.init(UNUSED_ASSET_TIME, UNUSED_ASSET_CHECK);
    RawAssetLoader.Ins.init(undefined, undefined, rawAssetIndex());
    makeJsonTolerant();
    engine.on('hide', () => SDKMgr.Ins.sdk.onHide());
    engine.on('show', () => SDKMgr.Ins.sdk.onShow());
  }

  override start(): void {
    fitDesign();
    const root = new Node('game');
    this.node.addChild(root);
    const widget = root.addComponent(Widget);
    Object.assign(widget, { left: 0, right: 0, top: 0, bottom: 0 });
    widget.align();
    UIMgr.Ins.init(root, ResPath.ViewPrefix, root.width, root.height, CLOSED_VIEW_TIME);
    frameWideScreens();
    SettingModule.Ins.loadCache();
    LoginFlow.Ins.on(LoginFlowEventType.LoginDone, this.onLoginSuccess, this);
    LoginFlow.Ins.start();
    globalThis.ndRoot = root;
  }

  override update(dt: number): void {
    TickMgr.Ins.tick(dt);
  }

  override lateUpdate(dt: number): void {
    TickMgr.Ins.lateTick(dt);
  }

  private onLoginSuccess(_: LoginFlow, [data]: [InitDataR]): void {
    if (!this.battleLayer.parent) this.node.addChild(this.battleLayer);
    mainPort.initBattle(this.battleLayer);
    this.applyLoginData(data);
    const agent = AgentMgr.Ins;
    if (agent.newRole) {
      agent.newRole = false;
      SDKMgr.Ins.reportStep(FunnelStepType.RoleCreated);
      SDKMgr.Ins.sdk.roleCreated();
    }
    SDKMgr.Ins.reportStep(FunnelStepType.GameEntered);
    this.initUI();
    this.startAudioLater();
    $log.login('login');
    $log.info('进入游戏');
    SDKMgr.Ins.sdk.roleEntered();
    callHook('$cmd_entry_town');
  }

  /** The managers log in knowing who plays; what the player has comes after that. */
  private applyLoginData(data: InitDataR): void {
    ModuleRegistry.Ins.init();
    applyRoleData(data);
    ModuleRegistry.Ins.loginAll();
    MainStateMgr.Ins.applyLoginSnapshot(data);
  }

  initUI(): void {
    GameMgr.Ins.enterGame();
    MainStateMgr.Ins.openMainMenu();
    mainPort.requestPrices();
    sceneData.load(ResPath.dataPath('data'));
    UIMgr.Ins.pin('MainMenuView');
    if (!mainPort.isFirstVisit()) MainStateMgr.Ins.showNotice(NoticeKind.Game, true);
    mainPort.openTools();
  }

  /** Each login begins at these volumes: no screen sets others. */
  private startAudioLater(): void {
    TimerMgr.Ins.once(AUDIO_DELAY, () => {
      const settings = SettingModule.Ins;
      Object.assign(settings, { bgmVolume: 0.7, voiceVolume: 1, soundVolume: 0.9 });
      const { musicOn: musicEnabled, soundOn: soundEnabled, bgmVolume, soundVolume } = settings;
      const options = { musicEnabled, soundEnabled, bgmVolume, soundVolume };
      AudioMgr.Ins.init(ResPath.bgmPath(''), ResPath.soundPath(''), options);
      AudioMgr.Ins.playBgm('bgm');
    });
  }
}

/** Single files have an index for each version of the scripts, where the page names that. */
function rawAssetIndex(): string | undefined {
  const given = globalThis.$verCfg;
  const answer = typeof given === 'string' ? readAnswer<VersionAnswer>(given) : given;
  const version = answer?.data?.JSVer;
  if (!version || ($isNative && !DeviceInfo.Ins.IsXyx)) return undefined;
  return remoteFiles.index.replace('.json', `${version}.json`);
}
