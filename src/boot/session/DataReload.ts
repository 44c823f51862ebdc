import { ModuleRegistry } from '../../core/base/ModuleRegistry';
import { EventDispatcher } from '../../core/events/EventDispatcher';
import { TimerMgr } from '../../core/time/TimerMgr';
import { NetEvent } from '../../net/session/NetEvent';
import { NetSession } from '../../net/session/NetSession';
import { applyRoleData } from '../../ui/state/loginData';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { refreshViews } from '../../ui/view/refreshViews';
import { Attempts } from '../login/Attempts';
import type { InitDataR } from './SystemMsg';
import { SystemProxy } from './SystemProxy';

export enum DataReloadEvent {
  Done = 0,
  /** The server refuses, or says nothing. */
  Failed = 1,
}

/** Among the arguments of the request, to know it by when it times out. */
const TAG = 'reload';
const RETRIES = 3;
/** Seconds before the very last one. */
const LAST_PAUSE = 2;
/** Seconds without a word from the server. */
export const SILENCE = 11;

/**
 * Takes over from the server all that the player has: after a lost connection, and when an answer got lost on one that
 * stands. The server may have paid then, or may not, and only it knows.
 */
export class DataReload extends EventDispatcher {
  private readonly attempts = new Attempts();
  private isRunning = false;
  private wasAway = false;
  private retries = 0;
  /** On the timers' clock. */
  private askedAt = -1;

  /** Each connection begins without listeners. */
  watch(): void {
    NetSession.Ins.on(NetEvent.Timeout, this.onTimeout, this);
    NetSession.Ins.on(NetEvent.Lost, this.onLost, this);
    NetSession.Ins.on(NetEvent.Found, this.onFound, this);
  }

  /** `wasAway` tells that the player could not play until now. */
  start(wasAway: boolean): void {
    this.attempts.begin();
    this.isRunning = true;
    this.wasAway = wasAway;
    this.retries = RETRIES;
    this.askedAt = TimerMgr.Ins.now;
    this.ask();
  }

  stop(): void {
    this.attempts.begin();
    this.isRunning = false;
  }

  /** What the managers ask for is answered before the data, and so it is there when the windows are drawn anew. */
  private ask(): void {
    ModuleRegistry.Ins.resetAll(false);
    SystemProxy.Ins.requestInitData({}, [this.attempts.only((data: InitDataR) => this.onData(data)), TAG]);
    NetSession.Ins.expectFrame(SILENCE);
  }

  private onData(data: InitDataR): void {
    this.stop();
    if (data.err > 0) {
      this.emit(DataReloadEvent.Failed);
      return;
    }
    if (!this.wasAway) data.adventureData2 = undefined; // it tells of the time when they were
    applyRoleData(data);
    MainStateMgr.Ins.applyLoginSnapshot(data);
    refreshViews();
    this.emit(DataReloadEvent.Done);
  }

  /** At once three times, after a pause once more. */
  private onTimeout(_: NetSession, [args]: [unknown[]]): void {
    if (args[1] !== TAG || !this.isRunning) return;
    const again = this.attempts.only(() => this.ask());
    this.retries--;
    if (this.retries >= 0) again();
    else if (this.retries === -1) TimerMgr.Ins.once(LAST_PAUSE, again);
    else {
      this.stop();
      this.emit(DataReloadEvent.Failed);
    }
  }

  /** Data that was asked for later tells what has become of it. */
  private onLost(_: NetSession, [sentAt]: [number]): void {
    if (sentAt > this.askedAt) this.start(false);
  }

  /** Data that is there already may contain what has just been credited. */
  private onFound(): void {
    if (!this.isRunning) this.start(false);
  }
}
