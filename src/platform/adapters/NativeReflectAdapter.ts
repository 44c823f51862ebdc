import { RegisterClass } from '../../core/base/RegisterClass';
import { Logger } from '../../core/log/Logger';
import { toast } from '../../core/open/toast';
import { hostApps, serverNames } from '../../core/settings';
import { engine } from '../../engine/Engine';
import { sessionPort } from '../../net/session/sessionPort';
import { hosts } from '../hosts/hosts';
import { platformPort } from '../platformPort';
import { askToExit } from './askToExit';
import { parseMessage } from './parseMessage';
import { ReadyAdapter } from './ReadyAdapter';
import { sdkOrder } from './sdkOrder';

/** Signatures of the app's methods. */
const NOTHING = '()V';
const TEXT = '(Ljava/lang/String;)V';
const TEXT_AND_FLAG = '(Ljava/lang/String;Z)V';

/** An installed app with a host SDK that is reached by the static methods of one class. */
@RegisterClass('NativeReflectAdapter')
export class NativeReflectAdapter extends ReadyAdapter {
  protected override start(): void {
    sessionPort.rewriteUrl = ownServer;
    Object.assign(hosts, {
      $onSdkLogin: (answer: string) => this.onLogin(answer),
      $onSdkLoginFail: () => this.onLoginFailed(),
      $onSdkLogout: () => this.reportLogout(),
      $onSdkInfo: (text: string) => $log.info(text),
      $onSdkExit: () => askToExit(() => engine.end()),
    });
  }

  private call(method: string, signature: string, ...values: unknown[]): void {
    hosts.jsb?.reflection.callStaticMethod(hostApps.native.sdkClass, method, signature, ...values);
  }

  override login(): void {
    this.call('login', NOTHING);
  }

  private onLogin(answer: string): void {
    const { code, data } = parseMessage(answer) as { code?: number; data?: { uid: string | number; token: string } };
    if (code !== 1 || !data) {
      toast.show('登陆异常!');
      this.onLoginFailed();
      return;
    }
    Logger.log('uid=>', data.uid);
    this.reportLogin({ s_uid: String(data.uid), app_id: hostApps.native.appId, hostToken: data.token });
  }

  private onLoginFailed(): void {
    $hideLoading();
    this.reportLoginFailure();
  }

  override logout(): void {
    this.call('logout', NOTHING);
  }

  override pay(order: string): void {
    Logger.log('pay');
    this.call('pay', TEXT, JSON.stringify(sdkOrder(order)));
  }

  override roleCreated(): void {
    this.reportRole(true);
  }

  override roleEntered(): void {
    this.reportRole();
  }

  override lv_up(): void {
    this.reportRole();
  }

  override name_up(): void {
    this.reportRole();
  }

  private reportRole(isNew = false): void {
    const { currentServer } = platformPort.agent();
    const role = platformPort.role();
    const record = {
      serverIDStr: String(currentServer?.s_id ?? ''),
      serverName: currentServer?.s_name ?? '',
      roleLevel: String(role?.level ?? 0),
      gameRoleName: role?.name ?? '',
      gameRoleID: String(role?.roleId ?? ''),
      stage: String(platformPort.stage() ?? ''),
    };
    this.call('reportRole', TEXT_AND_FLAG, JSON.stringify(record), isNew);
  }

  override restart(): void {
    engine.restart();
  }

  override exitGame(): void {
    engine.end();
  }
}

/** Abroad they have no certificates. */
function ownServer(url: string): string {
  const names = $isForeign ? serverNames.foreign : serverNames.home;
  for (const [name, own] of Object.entries(names)) url = url.replace(name, own);
  return $isForeign ? url.replace('wss://', 'ws://') : url;
}
