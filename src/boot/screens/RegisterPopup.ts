import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { EditBox } from '../../engine/components/EditBox';
import { drivers } from '../../engine/drivers';
import { SettingModule } from '../../tools/settings/SettingModule';
import { SettingModuleEventType } from '../../tools/settings/SettingModuleEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { DoubleTap } from '../../ui/widgets/DoubleTap';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { AgentEventType } from '../login/AgentEventType';
import { AgentMgr } from '../login/AgentMgr';
import { GameMgr } from '../session/GameMgr';
import type { VersionLabelItem } from './VersionLabelItem';

/** Where no host app logs players in, a name is enough. One that nobody has yet becomes a new account. */
@RegisterClass('RegisterPopup')
export class RegisterPopup extends PopupView {
  private readonly accountBox = this.c('accountBox', EditBox);
  /** Nobody reads it: the account's name is its password. */
  private readonly pw_edt = this.c('pw_edt', EditBox);
  private readonly loginBtn = this.c('loginBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ScaleButton);
  private readonly historyBtn = this.c('historyBtn', ColorBtn);
  private readonly historyCloseBtn = this.c('historyCloseBtn', ScaleButton);
  private readonly history = this.c('history', ScrollListView<VersionLabelItem>);
  /** Before that, only the login of another account may still be under way. */
  private hasAsked = false;

  override onOpen(): void {
    this.hasAsked = false;
    this.showHistory(false);
  }

  override refresh(): void {
    const account = AgentMgr.Ins.lastAccount() || String(drivers.clock.now());
    this.accountBox.string = account;
    this.pw_edt.string = account;
  }

  protected override onShow(): void {
    const agent = AgentMgr.Ins;
    this.listen(agent, AgentEventType.AccountLoginOk, () => this.hasAsked && this.close());
    this.listen(agent, AgentEventType.AccountLoginFail, (_, [, account]: [string, string]) => {
      if (this.hasAsked) agent.registerAccount(account);
    });
    this.listen(agent, AgentEventType.RegisterOk, () => this.hasAsked && this.onRegistered());
    this.listen(agent, AgentEventType.RegisterFail, (_, [account]: [string]) => toast.show(`注册失败:${account}`));
    this.listen(agent, AgentEventType.WaitOpen, this.close);
    this.listen(SettingModule.Ins, SettingModuleEventType.RecentAccountRemoved, this.fillHistory);

    const toggleHistory = () => {
      this.showHistory(!this.history.node.active);
      DoubleTap.Ins.noteTurn();
    };
    this.listen(this.historyBtn, TouchEventType.Click, toggleHistory);
    this.listen(this.historyCloseBtn, TouchEventType.Click, toggleHistory);
    this.listen(this.loginBtn, TouchEventType.Click, this.logIn);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  private logIn(): void {
    const account = this.accountBox.string;
    this.hasAsked ||= account !== '';
    if (account) AgentMgr.Ins.login(account);
    else toast.show('帐号不能为空');
  }

  /** The new account logs in from the beginning. */
  private onRegistered(): void {
    toast.show('注册成功');
    GameMgr.Ins.restart();
  }

  // ---------------------------------------------------------------- accounts that were used before

  private showHistory(isShown: boolean): void {
    this.history.node.active = isShown;
    this.historyCloseBtn.node.active = isShown;
    this.fillHistory();
  }

  private fillHistory(): void {
    if (!this.history.node.active) return;
    const onAccountSelected = (account: string) => {
      this.accountBox.string = account;
      this.showHistory(false);
    };
    const accounts = SettingModule.Ins.recentAccounts.toArray();
    this.history.items = accounts.map(account => ({ account, onAccountSelected }));
  }
}
