import { ModuleRegistry } from '../../core/base/ModuleRegistry';
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { TimerMgr } from '../../core/time/TimerMgr';
import type { Node } from '../../engine/Node';
import { NetEvent } from '../../net/session/NetEvent';
import { NetSession } from '../../net/session/NetSession';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { applyRoleData } from '../../ui/state/loginData';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { PopupView } from '../../ui/view/PopupView';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { AgentEventType, type ServerFailure } from '../login/AgentEventType';
import { GameMgr } from './GameMgr';
import { gamePort } from './gamePort';
import type { InitDataR } from './SystemMsg';
import { SystemProxy } from './SystemProxy';

/** Seconds in which a connection may be mended before the player sees anything. */
const SILENT_TIME = 5;
/** The server won't have the player back: somebody else plays, or it is closed. */
const hopeless: readonly (number | undefined)[] = [10187, 10195, 10196];
/** Among the arguments of the request, to know it by when it times out. */
const TAG = 'reconnect';

/** Stands over the game while the connection is lost, unseen at first, and mends it; else it offers the way back. */
@RegisterClass('ReconnectPopup')
export class ReconnectPopup extends PopupView<{ restartOnly?: boolean } | undefined> {
  override closeOnMaskTap = false;
  override popScale = false;
  private readonly lb = this.c('lb', GameLabel);
  private readonly tipNode = this.g('tipNode');
  private readonly restartNode = this.g('restartNode');
  private readonly restartBtn = this.c('restartBtn', ColorBtn);

  private isMending = false;
  private isRevealed = false;
  /** Of those that the player has seen. */
  private failures = 0;
  /** For the data, once the connection stands. */
  private retries = 3;
  private revealTimer = 0;
  private retryTimer = 0;

  override onOpen(args?: { restartOnly?: boolean }): void {
    this.stop();
    this.failures = 0;
    if (args?.restartOnly) {
      this.giveUp();
      return;
    }
    this.isMending = true;
    this.tipNode.active = false;
    this.restartNode.active = false;
    this.revealTimer = TimerMgr.Ins.once(SILENT_TIME, () => this.showPart(this.tipNode));
    const agent = gamePort.agent();
    agent.on(AgentEventType.EnterGameOk, this.onEntered, this);
    agent.on(AgentEventType.GameServerFail, this.onFailed, this);
    this.connect();
  }

  protected override onShow(): void {
    this.listen(this.restartBtn, TouchEventType.Click, this.restart);
  }

  protected override onHide(): void {
    this.stop();
    this.isRevealed = false;
  }

  /** The rest of the screen is darkened when there is something to see. */
  protected override onStateChanged(): void {
    if (this.isRevealed || !this.isFocus) super.onStateChanged();
  }

  private showPart(part: Node): void {
    this.isRevealed = true;
    for (const node of [this.tipNode, this.restartNode]) node.active = node === part;
    this.onStateChanged();
  }

  private connect(): void {
    this.lb.string = `断线重连中${'·'.repeat(Math.min(this.failures, 5) + 1)}`;
    gamePort.agent().connectGameServer();
  }

  /** Each connection begins without listeners, so this is the time for ours. */
  private onEntered(): void {
    this.retries = 3;
    ModuleRegistry.Ins.resetAll(false);
    NetSession.Ins.on(NetEvent.Timeout, this.onTimeout, this);
    this.request();
  }

  private request(): void {
    SystemProxy.Ins.requestInitData({}, [this.onData, TAG]);
  }

  private readonly onData = (data: InitDataR): void => {
    if (!this.isMending) return;
    if (data.err > 0) {
      this.giveUp();
      return;
    }
    applyRoleData(data);
    MainStateMgr.Ins.applyLoginSnapshot(data);
    this.close();
  };

  /** At once three times, after a pause once more. */
  private onTimeout(_: NetSession, [args]: [unknown[]]): void {
    if (args[1] !== TAG) return;
    this.retries--;
    if (this.retries >= 0) this.request();
    else if (this.retries === -1) this.later(2, this.request);
    else this.giveUp();
  }

  private onFailed(_: unknown, [failure]: [ServerFailure?]): void {
    if (hopeless.includes(failure?.errorCode) || this.failures > 0) {
      this.giveUp();
      return;
    }
    if (this.isRevealed) this.failures++;
    this.later(1, this.connect);
  }

  private later(seconds: number, run: () => void): void {
    TimerMgr.Ins.remove(this.retryTimer);
    this.retryTimer = TimerMgr.Ins.once(seconds, () => run.call(this));
  }

  private giveUp(): void {
    this.stop();
    GameMgr.Ins.hangUp();
    this.showPart(this.restartNode);
  }

  private stop(): void {
    this.isMending = false;
    TimerMgr.Ins.remove(this.revealTimer);
    TimerMgr.Ins.remove(this.retryTimer);
    const agent = gamePort.agent();
    agent.off(AgentEventType.EnterGameOk, this.onEntered, this);
    agent.off(AgentEventType.GameServerFail, this.onFailed, this);
    NetSession.Ins.off(NetEvent.Timeout, this.onTimeout, this);
  }

  private restart(): void {
    this.close();
    TimerMgr.Ins.once(0.1, () => GameMgr.Ins.restart());
  }
}
