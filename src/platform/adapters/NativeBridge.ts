import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { EventDispatcher } from '../../core/events/EventDispatcher';
import { hostApps } from '../../core/settings';
import { hosts } from '../hosts/hosts';

export enum NativeBridgeEventType {
  /** With the text, which is JSON. */
  NativeMessage = 0,
}

/** Texts to and from the app that a build is installed as. Elsewhere nobody hears them. */
@RegisterClass('NativeBridge')
export class NativeBridge extends EventDispatcher {
  static get Ins() {
    return single(NativeBridge);
  }

  constructor() {
    super();
    hosts.$nativeBridge = this;
  }

  call(text: string): void {
    const app = hosts.jsb?.reflection;
    const { bridgeClass } = hostApps.native;
    if ($android) app?.callStaticMethod(bridgeClass, 'call', '(Ljava/lang/String;)V', text);
    else if ($ios) app?.callStaticMethod(bridgeClass, 'call:', text);
  }

  onNativeMessage(text: string): void {
    this.emit(NativeBridgeEventType.NativeMessage, text);
  }
}
