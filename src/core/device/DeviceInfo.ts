import { engine } from '../../engine/Engine';
import { system } from '../../engine/system';
import { RegisterClass } from '../base/RegisterClass';
import { single } from '../base/single';
import '../globals';

const MOBILE_BROWSER = 100;
/** WeChat and QQ, vivo, OPPO, Alipay, Douyin and the others. */
const MINI_GAME_HOSTS = { first: 104, last: 114 };
const DESIGN_HEIGHT = 1280;

/** What layout and platform code ask about the device. Lengths are design units, y counts from the bottom. */
@RegisterClass('DeviceInfo')
export class DeviceInfo {
  static get Ins() {
    return single(DeviceInfo);
  }

  get IsHtml5(): boolean {
    return system.isBrowser;
  }

  get IsWeb(): boolean {
    return this.IsHtml5;
  }

  get IsMobileApp(): boolean {
    return system.isMobile && system.platform !== MOBILE_BROWSER;
  }

  get IsPC(): boolean {
    return !system.isMobile;
  }

  /** Runs inside another app, as a mini game. */
  get IsXyx(): boolean {
    return system.platform >= MINI_GAME_HOSTS.first && system.platform <= MINI_GAME_HOSTS.last;
  }

  getOs(): string {
    return system.osName;
  }

  getOsVersion(): string {
    return system.osVersion;
  }

  /** Pixels. */
  getScreenWidth(): number {
    return engine.screen.window.width;
  }

  /** Pixels. */
  getScreenHeight(): number {
    return engine.screen.window.height;
  }

  /** Below 1 on a screen with fewer pixels than the design. */
  getHeightScale(): number {
    return Math.min(1, this.getScreenHeight() / DESIGN_HEIGHT);
  }

  getWidthLoss(): number {
    return this.getScreenWidth() * (1 - this.getHeightScale());
  }

  get safeTop(): number {
    if ($win) return 0;
    const { y, height } = engine.screen.safeArea;
    return engine.screen.visible.height - y - height;
  }

  /** What the notch takes. It changes with the window: whoever keeps it asks again at the engine's "resize". */
  get topInset(): number {
    return this.safeTop;
  }

  get notchPad(): number {
    const unsafe = engine.screen.visible.height - engine.screen.safeArea.height;
    return $iphone && Math.abs(unsafe) >= 2 ? 25 : 10;
  }

  get bottomInset(): number {
    return 0;
  }
}
