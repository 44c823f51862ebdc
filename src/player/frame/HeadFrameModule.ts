import { BaseManager } from '../../core/base/BaseManager';
import { RegisterClass } from '../../core/base/RegisterClass';
import { RegisterManager } from '../../core/base/RegisterManager';
import { single } from '../../core/base/single';
import { RedDotKey } from '../../data/RedDotKey';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { HeadFrame } from '../../net/records/Summoner';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { RoleModuleEventType } from '../RoleModuleEventType';
import { watchPrices } from '../summoner/wares';
import { FrameProxy } from './FrameProxy';
import { HeadFrameTable } from './HeadFrameTable';

/** The frames that the player has for their picture. It announces them by `RoleModuleEventType`. */
@RegisterManager
@RegisterClass('HeadFrameModule')
export class HeadFrameModule extends BaseManager {
  static get Ins() {
    return single(HeadFrameModule);
  }

  private readonly ownedFrames = new Map<number, HeadFrame>();
  private isRequested = false;

  override onLogin(): void {
    this.clear();
    this.requestFrames();
    this.untilLogout(watchPrices(buyableFrames(), this.refreshFrameDot, this));
    RedDotMgr.Ins.addDotChildren(RedDotKey.RoleHead, RedDotKey.HeadFrame);
    RedDotMgr.Ins.addDotChildren(RedDotKey.AvatarSettings, RedDotKey.HeadFrame);
    RedDotMgr.Ins.registerDotCheck(RedDotKey.HeadFrame, this.hasAffordableFrame, this);
  }

  override onLogout(): void {
    this.clear();
  }

  /** Frames may have come while the connection was down. */
  override onReset(isNewDay: boolean): void {
    if (!isNewDay) FrameProxy.Ins.requestFrameList();
  }

  clear(): void {
    this.isRequested = false;
    this.ownedFrames.clear();
  }

  /** Once for each login. */
  requestFrames(): void {
    if (this.isRequested) return;
    this.isRequested = true;
    FrameProxy.Ins.requestFrameList();
  }

  getFrame(code: number): HeadFrame | undefined {
    return this.ownedFrames.get(code);
  }

  /** Those that the answer leaves out stay. */
  onFramesAnswer({ frames }: { frames?: readonly HeadFrame[] }): void {
    if (!frames?.length) return;
    for (const frame of frames) this.ownedFrames.set(frame.frameId, frame);
    this.refreshFrameDot();
  }

  setFrames(frames: readonly HeadFrame[]): void {
    this.ownedFrames.clear();
    for (const frame of frames) this.ownedFrames.set(frame.frameId, frame);
    this.emit(RoleModuleEventType.FramesReplaced);
    this.refreshFrameDot();
  }

  addFrame(frame: HeadFrame): void {
    this.ownedFrames.set(frame.frameId, frame);
    this.emit(RoleModuleEventType.FrameIdChanged, frame.frameId);
    this.refreshFrameDot();
  }

  /** Buys it. */
  activateFrame(code: number): void {
    FrameProxy.Ins.requestFrameUnlock({ frameId: code });
  }

  refreshFrameDot(): void {
    RedDotMgr.Ins.refreshDot(RedDotKey.HeadFrame);
  }

  hasAffordableFrame(): boolean {
    return buyableFrames().some(
      ({ code, consume }) => !this.ownedFrames.has(code) && EntityFactory.Ins.checkCost(consume!),
    );
  }
}

const buyableFrames = () =>
  HeadFrameTable.store
    .getValues()
    .toArray()
    .filter(({ consume }) => consume?.length);
