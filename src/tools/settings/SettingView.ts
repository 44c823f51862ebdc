import { NoticeAgreementType } from '../../boot/config/NoticeAgreementType';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ResPath } from '../../core/res/ResPath';
import { Switch, SwitchKey } from '../../data/SwitchKey';
import { Label } from '../../engine/components/Label';
import { ToggleGroup } from '../../engine/components/ToggleGroup';
import { CmdType } from '../../platform/CmdType';
import { SDKMgr } from '../../platform/SDKMgr';
import { SimpleEventRelay, SimpleEventType } from '../../ui/common/scene/SimpleEventRelay';
import { NoticeKind } from '../../ui/state/GameNotices';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { PopupView } from '../../ui/view/PopupView';
import { UIMgr } from '../../ui/view/UIMgr';
import { DoubleTap } from '../../ui/widgets/DoubleTap';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { SettingModule } from './SettingModule';
import { SettingModuleEventType } from './SettingModuleEventType';

/** Seconds, in the order of the boxes. */
const idleTimes = [600, 1200, 1800, Number.MAX_VALUE];

/** How far a switch's text stands from its middle, on the side without the knob. */
const STATE_X = 20;

const { MusicChanged, SoundChanged, VibrateChanged, IdleTimeChanged } = SettingModuleEventType;
const isOn = (key: SwitchKey) => Number(SDKMgr.Ins.getSwitch(key, 0)) !== 0;

/** What the player prefers on this device, and the ways out of the game. */
@RegisterClass('SettingView')
export class SettingView extends PopupView {
  private readonly closeBtn = this.c('closeBtn', ScaleButton);
  private readonly musicBtn = this.c('musicBtn', ScaleButton);
  private readonly soundBtn = this.c('soundBtn', ScaleButton);
  private readonly vibrateBtn = this.c('vibrateBtn', ScaleButton);
  private readonly idleTimes = this.c('idleTimes', ToggleGroup);
  private readonly idleRelay = this.c('idleTimes', SimpleEventRelay);
  private readonly noticeBtn = this.c('noticeBtn', ScaleButton);
  private readonly userBtn = this.c('userBtn', ScaleButton);
  private readonly privacyBtn = this.c('privacyBtn', ScaleButton);
  private readonly accountBtn = this.c('accountBtn', ScaleButton);
  private readonly exitBtn = this.c('exitBtn', ScaleButton);
  private readonly gmBtn = this.c('gmBtn', ScaleButton);
  private readonly lb_ver1 = this.c('lb_ver1', GameLabel);

  override refresh(): void {
    const hasAgreement =
      !isOn(Switch.HideAgreement) && SDKMgr.Ins.getSwitch<string>(Switch.AgreementSet, 'default') !== '';
    this.userBtn.node.active = hasAgreement;
    this.privacyBtn.node.active = hasAgreement;
    this.accountBtn.node.active = isOn(Switch.AccountPanel);
    this.exitBtn.node.active = isOn(Switch.ExitCmd) || isOn(SwitchKey.ExitBtn);
    this.lb_ver1.string = $ver();
    this.showSettings();
  }

  protected override onShow(): void {
    const settings = SettingModule.Ins;
    for (const type of [MusicChanged, SoundChanged, VibrateChanged, IdleTimeChanged]) {
      this.listen(settings, type, () => this.showSettings());
    }
    const onClick = (button: ScaleButton, run: () => void) => this.listen(button, TouchEventType.Click, run);
    const turn = (button: ScaleButton, setting: 'musicOn' | 'soundOn' | 'vibrateOn') =>
      onClick(button, () => {
        settings[setting] = !settings[setting];
        DoubleTap.Ins.noteTurn();
      });
    onClick(this.closeBtn, () => this.close());
    turn(this.musicBtn, 'musicOn');
    turn(this.soundBtn, 'soundOn');
    turn(this.vibrateBtn, 'vibrateOn');
    this.listen(this.idleRelay, SimpleEventType.Event1, () => this.pickIdleTime());

    onClick(this.noticeBtn, () => MainStateMgr.Ins.showNotice(NoticeKind.Game, false, true));
    onClick(this.userBtn, () => openAgreement(NoticeAgreementType.User));
    onClick(this.privacyBtn, () => openAgreement(NoticeAgreementType.Privacy));
    onClick(this.accountBtn, () => SDKMgr.Ins.sdk.switchAccount());
    onClick(this.exitBtn, exitGame);
    onClick(this.gmBtn, () => {
      if (Number(SDKMgr.Ins.getSwitch(SwitchKey.OpenGM2, 0)) === 1) UIMgr.Ins.open('GmButtonView', ViewLayerType.GM);
    });
  }

  private showSettings(): void {
    const { musicOn, soundOn, vibrateOn, idleSeconds } = SettingModule.Ins;
    showSwitch(this.musicBtn, musicOn);
    showSwitch(this.soundBtn, soundOn);
    showSwitch(this.vibrateBtn, vibrateOn);
    const choice = idleTimes.indexOf(idleSeconds);
    if (choice >= 0) this.idleTimes.toggles[choice]!.isChecked = true;
    else SettingModule.Ins.idleSeconds = idleTimes[0]!;
  }

  private pickIdleTime(): void {
    const choice = this.idleTimes.toggles.findIndex(({ isChecked }) => isChecked);
    SettingModule.Ins.idleSeconds = idleTimes[choice]!;
  }
}

function showSwitch({ node }: ScaleButton, on: boolean): void {
  node.getComponent(GameSprite)!.source = ResPath.commonPath(on ? 'switch_on' : 'switch_off');
  const state = node.getChild('state')!;
  state.getComponent(Label)!.string = on ? '开' : '关';
  state.x = on ? -STATE_X : STATE_X;
}

const openAgreement = (kind: NoticeAgreementType) =>
  void UIMgr.Ins.open('NoticeAgreementPopup', ViewLayerType.Window, { kind });

function exitGame(): void {
  const { sdk } = SDKMgr.Ins;
  if (isOn(Switch.ExitCmd)) sdk.cmd({ kind: CmdType.ExitGame });
  else sdk.exitGame();
}
