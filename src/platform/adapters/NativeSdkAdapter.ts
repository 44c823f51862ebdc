import { RegisterClass } from '../../core/base/RegisterClass';
import { os2Id } from '../../data/PlatformType';
import type { HostCommand } from '../CmdType';
import { platformPort } from '../platformPort';
import type { SDKMgr } from '../SDKMgr';
import { askToExit } from './askToExit';
import { NativeBridge, NativeBridgeEventType } from './NativeBridge';
import { PlatformBridge } from './PlatformBridge';
import { parseMessage } from './parseMessage';

/** An installed app with a host SDK of its own. What it answers names the callback of `SDKMgr`. */
@RegisterClass('NativeSdkAdapter')
export class NativeSdkAdapter extends PlatformBridge {
  override init(manager: SDKMgr): void {
    super.init(manager);
    NativeBridge.Ins.on(NativeBridgeEventType.NativeMessage, this.onMessage, this);
    this.tell('goInit');
  }

  private tell(method: string, fields: object = {}): void {
    NativeBridge.Ins.call(JSON.stringify({ method, ...fields }));
  }

  private onMessage(_: NativeBridge, [text]: [string]): void {
    const message = parseMessage(text);
    this.manager.jscb(message['method'] as string | undefined, message);
  }

  override login(): void {
    this.tell('goLogin');
  }

  override switchAccount(): void {
    this.tell('switchAccount');
  }

  override pay(order: string): void {
    NativeBridge.Ins.call(order);
  }

  override openURL(url: string): void {
    this.tell('openURL', { url });
  }

  override copyText(text: string): void {
    this.tell('copyText', { text });
  }

  override shareExt(data: { data?: Record<string, unknown> }): void {
    const { role_name, s_name, party_name } = data.data ?? {};
    const isNamed = platformPort.config().channel === 'cb_ios';
    this.tell('share', { data, ...(isNamed && { role_name, s_name, party_name }) });
  }

  override cmd(message: HostCommand): void {
    this.tell('cmd', message);
  }

  override minGame(data: object): void {
    this.tell('minGame', data);
  }

  override restart(): void {
    this.tell('restart');
  }

  override exitGame(): void {
    askToExit(() => this.tell('exit'));
  }

  override getOsId(): number {
    return os2Id['Android']!;
  }
}
