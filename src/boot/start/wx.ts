import { RegisterClass } from '../../core/base/RegisterClass';
import { DeviceInfo } from '../../core/device/DeviceInfo';
import { deviceKeys } from '../../core/settings';
import { loadBundle } from '../../engine/assets/Bundle';
import { Component } from '../../engine/Component';
import type { Label } from '../../engine/components/Label';
import { Widget } from '../../engine/components/Widget';
import { drivers } from '../../engine/drivers';
import { engine } from '../../engine/Engine';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { reportError } from '../../engine/report';
import { loadStringTable } from './loadStringTable';
import '../../core/globals';

/** Milliseconds. */
const RETRY_DELAY = 2000;

/** The start screen: it loads the game's code, and then puts the game beside itself. */
@RegisterClass('wx')
export class wx extends Component {
  @field labTips!: Label;
  @field rootView!: Node;

  override start(): void {
    globalThis.$nd_wx = this.node;
    globalThis.$wxTipsFunc = text => {
      if (this.labTips.isValid) this.labTips.string = text;
    };
    globalThis.$rootWgt = this.rootView.getComponent(Widget)!;
    globalThis.$canvasWgt = this.rootView.parent!.getComponent(Widget)!;
    this.leaveNotch();
    engine.on('resize', this.leaveNotch, this);
    this.restoreTop();
    loadStringTable(() => this.loadScripts());
  }

  /** The game begins below it; only the start screen reaches up behind it. */
  private leaveNotch(): void {
    const { topInset } = DeviceInfo.Ins;
    $canvasWgt.top = topInset;
    $canvasWgt.align();
    const own = this.getComponent(Widget);
    if (!own?.isValid) return; // the start screen has gone; the game still turns with the phone
    own.top = -topInset;
    own.align();
  }

  /** To where the player has moved the game's upper edge. */
  private restoreTop(): void {
    const top = Number.parseFloat(drivers.storage.get(deviceKeys.topInset) ?? '');
    if (Number.isNaN(top)) return;
    $rootWgt.top = top;
    $rootWgt.align();
  }

  private loadScripts(): void {
    loadBundle('scripts', error => {
      if (error) {
        reportError(error, 'scripts');
        globalThis.$wxTipsFunc?.('游戏加载失败，正在重试...');
        drivers.clock.setTimeout(() => this.loadScripts(), RETRY_DELAY);
        return;
      }
      console.log('onLoadScriptsBundleDone');
      loadBundle('main', () => this.onLoadMainBundleDone());
    });
  }

  onLoadMainBundleDone(): void {
    console.log('onLoadMainBundleDone');
    Object.assign(this.rootView.addComponent('Main'), { wxComponent: this });
  }
}
