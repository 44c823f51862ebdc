import { TimerMgr } from '../../core/time/TimerMgr';
import type { LoginStateType } from '../../data/LoginStateType';
import { NetErrorHandler } from '../../net/session/NetErrorHandler';
import { NetEvent } from '../../net/session/NetEvent';
import { NetProxyRegistry } from '../../net/session/NetProxyRegistry';
import { NetSession } from '../../net/session/NetSession';
import { HttpClient } from '../../net/web/HttpClient';
import type { FunnelStepType } from '../../platform/FunnelStepType';
import { SDKMgr } from '../../platform/SDKMgr';
import { LoginStatusType } from '../config/LoginStatusType';
import type { AgentEventType, ServerFailure } from './AgentEventType';
import type { AgentMgr } from './AgentMgr';
import type { Attempts } from './Attempts';

const RETRIES = 3;
/** Seconds. */
const REOPEN_DELAY = 3;

/**
 * To one of the two servers that let a player in. The socket, and the one request that it is first needed for, may take
 * several tries, all counted together.
 */
export abstract class ServerConnection {
  protected abstract readonly states: Readonly<Record<'connecting' | 'failed' | 'closed' | 'timeout', LoginStateType>>;
  protected abstract readonly steps: Readonly<Record<'connecting' | 'connected', FunnelStepType>>;
  /** What the account manager announces when it is over. */
  protected abstract readonly failure: AgentEventType;
  /** Among the arguments of the request, to know it by when it times out. */
  protected abstract readonly tag: string;
  /** Seconds. */
  protected abstract readonly resendDelay: number;
  protected readonly timeoutReason?: string;
  private retries = 0;

  constructor(
    protected readonly agent: AgentMgr,
    private readonly attempts: Attempts,
  ) {}

  /** Host and port. */
  protected abstract get address(): string;
  /** The socket is open. */
  protected abstract send(): void;
  protected onConnecting(_url: string): void {}

  connect(): void {
    this.attempts.begin();
    this.agent.loginState = this.states.connecting;
    this.retries = RETRIES;
    this.openSocket();
  }

  private openSocket(): void {
    const session = NetSession.Ins;
    session.close();
    SDKMgr.Ins.reportStep(this.steps.connecting);
    const url = `${HttpClient.Ins.isHttps ? 'wss' : 'ws'}://${this.address}`;
    this.onConnecting(url);
    session.init(url, NetProxyRegistry, NetErrorHandler);
    session.hold = false; // an attempt that broke off has left it on
    session.offAll();
    session.on(NetEvent.Open, this.onOpen, this);
    session.on(NetEvent.Error, this.onError, this);
    session.on(NetEvent.Close, this.onClose, this);
    session.on(NetEvent.Timeout, this.onTimeout, this);
    session.on(NetEvent.Report, this.onReport, this);
    session.connect();
  }

  protected onOpen(): void {
    this.retries = RETRIES;
    SDKMgr.Ins.reportStep(this.steps.connected);
    this.send();
  }

  private onError(): void {
    if (!this.retry(REOPEN_DELAY, () => this.openSocket())) this.end(this.states.failed);
  }

  private onClose(): void {
    this.end(this.states.closed);
  }

  private onTimeout(_: NetSession, [args]: [unknown[]]): void {
    if (args[1] !== this.tag || this.retry(this.resendDelay, () => this.send())) return;
    const { timeoutReason: failReason } = this;
    this.fail(this.states.timeout, failReason ? { failReason } : undefined);
  }

  private onReport(_: NetSession, [report, detail]: [report: string, detail?: string]): void {
    SDKMgr.Ins.reportError(report, detail ?? '');
  }

  private retry(delay: number, run: () => void): boolean {
    if (this.retries <= 0) return false;
    this.retries--;
    TimerMgr.Ins.once(delay, this.attempts.only(run));
    return true;
  }

  /** Also the account's login is void. */
  protected end(state: LoginStateType, reason?: ServerFailure): void {
    this.agent.loginStatus = LoginStatusType.Error;
    this.fail(state, reason);
  }

  private fail(state: LoginStateType, reason?: ServerFailure): void {
    NetSession.Ins.close();
    this.agent.loginState = state;
    this.agent.emit(this.failure, ...(reason ? [reason] : []));
  }
}
