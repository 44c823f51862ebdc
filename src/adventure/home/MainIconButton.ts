import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ResMgr } from '../../core/res/ResMgr';
import { ResPath } from '../../core/res/ResPath';
import { TablePackLoader } from '../../core/text/TablePackLoader';
import { CountdownLabel } from '../../core/time/CountdownLabel';
import { Prefab } from '../../engine/assets/Prefab';
import { instantiate } from '../../engine/instantiate';
import { Node } from '../../engine/Node';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import type { RedDotBadge } from '../../ui/common/reddot/RedDotBadge';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { HeldAsset } from '../../ui/widgets/HeldAsset';
import { RiskModule } from '../RiskModule';
import { RiskModuleEventType } from '../RiskModuleEventType';
import { BTN_TYPE } from './BTN_ID';
import { type MainBtnEntry, MainBtnRegistry } from './MainBtnRegistry';

const HEIGHT = 100;
const HEIGHT_WITH_TIME = 130;
const DOT = { x: 25, y: 30, scale: 0.8 };
/** Of `CountdownLabel`: 1时2分. */
const SHORT_TIME = 2;

/** One button of the main screen. Its size is known before its prefab is there. */
@RegisterClass('MainIconButton')
export class MainIconButton {
  /** The main screen places it. */
  readonly root = new Node('MainIconButton');
  private _data?: MainBtnEntry;
  private prefabName = '';
  private loadId = 0;
  private readonly held = new HeldAsset<Prefab>();
  private button?: ColorBtn;
  /** A key has one badge for all buttons: only the one that hangs here is given back. */
  private dot?: { key: number; badge?: RedDotBadge };

  get data(): MainBtnEntry | undefined {
    return this._data;
  }

  /** The same entry again draws it anew. */
  set data(entry: MainBtnEntry) {
    this._data = entry;
    this.root.name = entry.name ?? '';
    const { typePrefabs } = MainBtnRegistry;
    const prefabName = typePrefabs[entry.showType ?? BTN_TYPE.NONE] ?? typePrefabs[BTN_TYPE.ICON]!;
    if (prefabName !== this.prefabName) this.load(prefabName);
    this.refresh();
  }

  /** 0 before there is an entry. */
  get btnHeight(): number {
    return this.root.height;
  }

  get hasCountdown(): boolean {
    return this.btnHeight === HEIGHT_WITH_TIME;
  }

  refresh(): void {
    const entry = this._data!;
    const seconds = Math.floor(entry.timeFunc?.() ?? 0);
    this.root.height = seconds > 0 ? HEIGHT_WITH_TIME : HEIGHT;
    const { button } = this;
    if (!button) return;
    button.node.height = this.btnHeight;
    const { label = '', labelFunc, icon = '', iconFunc } = entry;
    const caption = label && (labelFunc?.() ?? TablePackLoader.getResText(label));
    button.setData({ icon: iconFunc?.() ?? icon, label: caption });
    const countdown = button.getComponent(CountdownLabel);
    if (seconds > 0) countdown?.showNode();
    countdown?.runCountdown(seconds > 0 ? seconds : -1, this.onTimeUp, this, SHORT_TIME);
    this.bindDot();
  }

  /** Perhaps the button has to go, and others move up. */
  private onTimeUp(): void {
    const { showType } = this._data!;
    if (showType !== BTN_TYPE.ACTIVITY) RiskModule.Ins.emit(RiskModuleEventType.StageInfoSet);
    if (!showType || showType === BTN_TYPE.ACTIVITY) RiskModule.Ins.emit(RiskModuleEventType.ActDataReady);
  }

  // ---------------------------------------------------------------- nodes

  private load(prefabName: string): void {
    this.clear();
    this.prefabName = prefabName;
    this.loadId = ResMgr.resInstance.load(ResPath.prefabPath(prefabName), Prefab, (_error, prefab) => {
      if (prefab) this.build(prefab);
    });
  }

  private build(prefab: Prefab): void {
    this.held.set(prefab);
    const node = instantiate(prefab);
    this.button = node.getComponent(ColorBtn)!;
    this.button.on(TouchEventType.Click, () => this._data!.clickFunc?.(), this);
    this.root.addChild(node);
    this.root.width = node.width;
    this.refresh();
  }

  private bindDot(): void {
    const { noticeType: key } = this._data!;
    const { node } = this.button!;
    if (this.dot && this.dot.key !== key) this.releaseDot();
    if (!key || RedDotMgr.Ins.isDotAttached(key, node)) return;
    RedDotMgr.Ins.attachDot(key, node, DOT);
    this.dot = { key, badge: RedDotMgr.Ins.getDotNode(key).img };
  }

  private releaseDot(): void {
    const { key, badge } = this.dot ?? {};
    this.dot = undefined;
    if (key && badge && RedDotMgr.Ins.getDotNode(key).img === badge) RedDotMgr.Ins.detachDot(key);
  }

  private clear(): void {
    ResMgr.resInstance.cancelLoad(this.loadId);
    this.releaseDot();
    this.button?.node.destroy();
    this.button = undefined;
  }

  destroy(): void {
    this.clear();
    this.held.set(undefined);
    this.root.destroy();
  }
}
