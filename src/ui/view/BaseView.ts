import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { ResPath } from '../../core/res/ResPath';
import { SoundName } from '../../data/SoundName';
import type { Prefab } from '../../engine/assets/Prefab';
import { Component } from '../../engine/Component';
import { InputBlocker } from '../../engine/components/InputBlocker';
import { Widget } from '../../engine/components/Widget';
import { type Done, drivers, type TimerId } from '../../engine/drivers';
import { instantiate } from '../../engine/instantiate';
import type { Node } from '../../engine/Node';
import { reportError } from '../../engine/report';
import { AudioMgr } from '../audio/AudioMgr';
import { ScrollListView } from '../list/ScrollListView';
import { HeldAsset } from '../widgets/HeldAsset';
import { fitToScreen } from './fitToScreen';
import { follow } from './follow';
import { NodeOwner } from './NodeOwner';
import { PrefabLoad } from './PrefabLoad';
import { playTogether, transitionsOf } from './transitions/playTogether';
import { ViewTransition } from './transitions/ViewTransition';

/** `hasFailed` tells that its prefab is missing or broken: nothing is shown. */
export type OpenedCallback = (name: string, hasFailed?: boolean) => void;

interface Opening<Args> {
  args: Args;
  onOpened?: OpenedCallback;
  playTransition: boolean;
  onPresent?: (name: string) => void;
}

/**
 * Shows a prefab. It is built once, then opened and closed many times:
 * `onInit` once, then `onOpen`, `refresh`, `onShow`, `onOpened` … `onHide`, `onClose`.
 */
export abstract class BaseView<Args = undefined> extends NodeOwner {
  /** By default the prefab that is called like the class. */
  prefabUrl = ResPath.prefabPath(this.name);
  viewLayer = ViewLayerType.Window;
  /** Touches don't reach what lies below. */
  blockInput = true;
  closeSound = true;
  /** As high as the screen; otherwise the view keeps the size and place of its prefab. */
  fitToSafeArea = true;
  /** Reaches up behind the notch. */
  coverNotch = false;
  /** Free space below, on an iPhone. */
  bottomInset = 0;
  /** What lies below is not drawn. */
  isFullScreen = false;
  /** Once built, the view is kept for ever. */
  keepCached = false;
  /** What it was opened with. */
  args!: Args;

  private phase: 'closed' | 'opening' | 'open' | 'closing' = 'closed';
  private opening?: Opening<Args>;
  private readonly load = new PrefabLoad();
  private readonly prefab = new HeldAsset<Prefab>();
  /** Until its first frame has passed, the view is transparent. */
  private reveal?: { timer: TimerId; opacity: number };
  private _parent?: Node;
  private _visible = true;
  private _isFocus = false;

  /** With the arguments, when they are new: at each opening, also of a view that is open already. */
  onOpen(_args: Args): void {}

  /** Reads the feature's state and writes the nodes. */
  refresh(_args?: Args): void {}

  /** The opening's animation is over. */
  protected onOpened(): void {}
  /** Gone from the screen; the nodes wait for the next opening. */
  protected onClose(): void {}
  protected onDestroy(): void {}
  protected onVisibleChanged(): void {}
  /** Focus, place or activity have changed. */
  protected onStateChanged(): void {}

  // ---------------------------------------------------------------- state

  /** Opening or closing, or on its way from the server. */
  get inTransition(): boolean {
    return this.phase === 'opening' || this.phase === 'closing';
  }

  /** What lies below is out of reach, also by the darkness around the view. */
  get takesTouches(): boolean {
    return this.blockInput;
  }

  /** Open, and no longer in a transition. */
  get isOpen(): boolean {
    return this.phase === 'open';
  }

  /** Where the root belongs, also before it exists. */
  get parent(): Node | undefined {
    return this._parent;
  }

  set parent(parent: Node | undefined) {
    this._parent = parent;
    if (this.root && this.root.parent !== parent) this.root.parent = parent;
    this.onStateChanged();
  }

  /** An invisible view is not drawn; everything else goes on. */
  get visible(): boolean {
    return this._visible;
  }

  set visible(visible: boolean) {
    if (this._visible === visible) return;
    this._visible = visible;
    if (!this.root) return;
    this.root.hiddenByView = !visible;
    this.attempt(() => this.onVisibleChanged());
  }

  /** The view manager has opened it and not closed it yet. */
  get isFocus(): boolean {
    return this._isFocus;
  }

  set isFocus(isFocus: boolean) {
    this._isFocus = isFocus;
    this.onStateChanged();
  }

  override init(node: Node): void {
    if (this.isLoaded) return;
    const blocker = node.getComponent(InputBlocker) ?? node.addComponent(InputBlocker);
    follow(this, 'blockInput', isBlocked => {
      blocker.enabled = isBlocked;
    });
    for (const transition of node.getComponents(ViewTransition)) transition.stop();
    if (this.fitToSafeArea) fitToScreen(node, this);
    super.init(node);
  }

  /** To the screen as it is now. */
  alignWidget(): void {
    if (!this.root) return;
    if (this.fitToSafeArea) fitToScreen(this.root, this);
    this.root.getComponent(Widget)?.align();
  }

  /** Above its neighbours. */
  toTop(): void {
    if (this.root) this.root.parent?.addChild(this.root);
  }

  // ---------------------------------------------------------------- opening

  /** While the prefab is on its way, later arguments take the place of earlier ones. */
  loadAndShow(args: Args, onOpened?: OpenedCallback, playTransition = true, onPresent?: (name: string) => void): void {
    this.phase = 'opening';
    this.opening = { args, onOpened, playTransition, onPresent };
    if (this.isLoaded) this.present();
    else if (!this.load.isRunning) this.load.start(this.prefabUrl, this.onPrefab);
  }

  /** Hands over the arguments. With what it gets, the view may close itself again. */
  reopen(args: Args): void {
    this.args = args;
    const { phase } = this;
    this.attempt(() => this.onOpen(args));
    if (this.phase === phase) this.attempt(() => this.refresh(args));
  }

  /** What it shows may have changed altogether. */
  redraw(): void {
    if (this.isShown) this.attempt(() => this.refresh());
  }

  showRoot(): void {
    if (!this.root) return;
    if (this.phase === 'closed') this.phase = 'open';
    this.root.active = true;
    this.root.getComponent(Widget)?.align(); // at once: its opening may scale it
    this.beginShow();
    this.onStateChanged();
  }

  private readonly onPrefab: Done<Prefab> = (error, prefab) => {
    try {
      if (!prefab) throw error;
      this.prefab.set(prefab);
      this.init(instantiate(prefab));
    } catch (cause) {
      this.fail(cause);
      return;
    }
    if (this.opening) this.present(); // `onInit` may have closed it
  };

  private fail(cause: unknown): void {
    reportError(cause, this.name);
    const { onOpened } = this.opening!;
    this.destroy();
    onOpened?.(this.name, true);
  }

  /** Any of the hooks may close the view again. */
  private present(): void {
    const opening = this.opening!;
    const isCurrent = () => this.opening === opening;
    const root = this.root!;
    this.endReveal();
    this.settleTransitions();
    this.reveal = { opacity: root.opacity, timer: drivers.clock.setTimeout(() => this.finishOpening(opening), 0) };
    // The screen before this one goes at once: it would leave a black frame.
    if (this.viewLayer !== ViewLayerType.Screen) root.opacity = 0;
    this.parent = this._parent;
    this.alignWidget();
    this.visible = true;
    opening.onPresent?.(this.name);
    if (isCurrent()) this.reopen(opening.args);
    if (isCurrent()) this.showRoot();
  }

  private finishOpening({ onOpened, playTransition }: Opening<Args>): void {
    this.endReveal();
    const done = () => {
      this.phase = 'open';
      this.opening = undefined;
      onOpened?.(this.name);
      if (this.isOpen) this.attempt(() => this.onOpened());
    };
    if (playTransition) playTogether(this.root!, 'open', done);
    else done();
  }

  // ---------------------------------------------------------------- closing

  /** `onClosed` comes after the animation and before the view goes: it may open it again. */
  playClose(onClosed?: (name: string) => void, skipTransition = false, destroy = false): void {
    const wasSeen = this.isShown && !this.reveal;
    this.stopOpening();
    if (wasSeen && this.closeSound) AudioMgr.Ins.playSound(SoundName.WindowClose);
    this.phase = 'closing';
    this.endShow();
    const done = () => {
      this.phase = 'closed';
      this.attempt(() => onClosed?.(this.name));
      if (this.inTransition) return;
      this.hide();
      this.parent = undefined;
      if (this.isLoaded) this.attempt(() => this.onClose());
      if (destroy) this.destroy();
    };
    if (wasSeen && !skipTransition) playTogether(this.root!, 'close', done);
    else done();
  }

  hide(): void {
    this.stopOpening();
    this.settleTransitions();
    this.phase = 'closed';
    this.endShow();
    if (this.root) this.root.active = false;
    this.toListTops();
    this.onStateChanged();
  }

  /** Where the next opening begins, unless the view itself looks for another place. */
  protected toListTops(): void {
    for (const list of this.root?.getComponentsInChildren(ScrollListView) ?? []) list.beginAnew();
  }

  /** For good. */
  destroy(): void {
    this.isFocus = false;
    this.hide();
    if (this.isLoaded) this.attempt(() => this.onDestroy());
    for (const component of this.root?.getComponentsInChildren(Component) ?? []) {
      this.attempt(() => (component as { onClose?(): void }).onClose?.());
    }
    this.dropNodes();
    this.prefab.set(undefined);
    this._parent = undefined;
  }

  private stopOpening(): void {
    this.load.cancel();
    this.opening = undefined;
    this.endReveal();
  }

  private endReveal(): void {
    if (!this.reveal) return;
    drivers.clock.clear(this.reveal.timer);
    if (this.root) this.root.opacity = this.reveal.opacity;
    this.reveal = undefined;
  }

  private settleTransitions(): void {
    for (const transition of transitionsOf(this.root)) transition.finishNow();
  }
}
