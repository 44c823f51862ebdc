/*
 * Takes a player from the question for thresholds to the report of a bound phone. `poll` fetches
 * the thresholds, `check` compares the player's numbers with them and has the centre confirm, and
 * once the player is both met and bound, `poll` sends the report to the game server. The setters
 * of isBound and isMet drive this: they renew the red dot, tell the role's listeners and may poll
 * again. `start` registers the check behind the dot, and `stop` clears the player's state.
 */
import { AgentMgr } from '../../boot/login/AgentMgr';
import { TimeMgr } from '../../core/time/TimeMgr';
import { TimerMgr } from '../../core/time/TimerMgr';
import { RedDotKey } from '../../data/RedDotKey';
import { Switch } from '../../data/SwitchKey';
import { HostType } from '../../net/web/HostType';
import { readAnswer } from '../../net/web/readAnswer';
import { WebApi } from '../../net/web/WebApi';
import { webParams } from '../../net/web/webParams';
import { webPort } from '../../net/web/webPort';
import { CmdType } from '../../platform/CmdType';
import { platformPort } from '../../platform/platformPort';
import { SDKMgr } from '../../platform/SDKMgr';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import type { RoleModule } from '../RoleModule';
import { RoleModuleEventType } from '../RoleModuleEventType';
import type { ConditionStats } from '../RoleMsg';
import { RoleProxy } from '../RoleProxy';
import { whileSamePlayer } from '../whileSamePlayer';

/** Seconds between two questions to the centre. */
const PAUSE = 300;

/** What the centre calls the thresholds of `stat1` to `stat11`. It sends them as texts. */
const thresholdNames = [
  'cond1',
  'payT',
  'cond3',
  'payNum',
  'onlineT',
  'cond6',
  'cond7',
  'cond8',
  'cond9',
  'cond10',
  'cond11',
] as const;

type Stat = keyof ConditionStats;
/**
 * Tied to the names above by index: payT, at index 1, is the threshold for stat2.
 */
const statNames = thresholdNames.map((_, i) => `stat${i + 1}` as Stat);

enum Step {
  /** What has to be reached? */
  Ask = '1',
  /** The player has reached it. */
  Report = '2',
}

/**
 * Players who have reached what the account centre wants may bind a phone for a reward. The centre names the
 * thresholds, the game server the player's own numbers, and here they are compared.
 */
export class PhoneReward {
  /** The number that was bound last. */
  phone = '';
  private _isBound = false;
  private _isMet = false;
  /** By `statNames`. */
  private thresholds?: readonly number[];
  private timer = 0;
  private lastAsked = 0;

  constructor(private readonly role: RoleModule) {}

  /** The account has a phone. */
  get isBound(): boolean {
    return this._isBound;
  }

  set isBound(isBound: boolean) {
    // Equal values aren't skipped here, so setting false once more still tells the listeners and
    // can start the polling.
    this._isBound = isBound;
    RedDotMgr.Ins.refreshDot(RedDotKey.RoleConditionReward);
    this.role.emit(RoleModuleEventType.BindStateChanged);
    if (SDKMgr.Ins.getSwitch(Switch.ServiceContact, '')) this.poll();
  }

  /** The player may have the reward. */
  get isMet(): boolean {
    // A phone in the role's info ends the claim even while the stored flag is still true. Without
    // info the answer is false too.
    return this._isMet && this.role.info?.boundPhone === '';
  }

  set isMet(isMet: boolean) {
    if (this._isMet === isMet) return;
    this._isMet = isMet;
    RedDotMgr.Ins.refreshDot(RedDotKey.RoleConditionReward);
    this.role.emit(RoleModuleEventType.ConditionFlagChanged);
    this.poll();
  }

  /** At the login. */
  start(): void {
    RedDotMgr.Ins.registerDotCheck(RedDotKey.RoleConditionReward, () => !this.isBound && this.isMet);
    if (Number(SDKMgr.Ins.getSwitch(Switch.BindPhoneCenter, 0)) !== 0) this.askCentre();
    if (SDKMgr.Ins.getSwitch(Switch.PhoneBind, false)) this.askHost();
  }

  /** Tells nobody. */
  stop(): void {
    this.stopTimer();
    this.thresholds = undefined;
    this._isMet = false;
    this._isBound = false;
    this.phone = '';
  }

  /** Goes one step further, and asks again after a while. */
  poll(): void {
    this.stopTimer();
    const { info } = this.role;
    if (!info) return;
    // The last stage: with a phone bound and the thresholds known there is nothing left to ask, so
    // no new timer starts.
    if (this._isBound && this.thresholds) {
      if (this.isMet) this.report(this.thresholds);
      return;
    }
    const now = TimeMgr.Ins.serverTime();
    // The setters poll as well as the timer, so this keeps a change of state from asking too
    // early. The time is noted on asking, so a question without an answer counts too.
    if (now - this.lastAsked > PAUSE && !info.boundPhone) {
      this.lastAsked = now;
      this.askConditions(Step.Ask, ({ data }) => this.setThresholds(data as Record<string, string> | undefined));
    }
    this.timer = TimerMgr.Ins.loop(PAUSE, () => this.poll());
  }

  /** A threshold of 0 is always met. */
  check(stats: ConditionStats): void {
    if (!this.thresholds) return;
    // With payT 60 and cond6 3, a stat2 of 59 fails, while 60 together with a stat6 of 3 passes.
    // Even then isMet turns true only when the centre answers 'success'.
    if (this.thresholds.every((need, i) => need === 0 || stats[statNames[i]!] >= need)) {
      this.askConditions(Step.Report, ({ ret }) => {
        this.isMet = ret === 'success';
      });
    } else this.isMet = false;
  }

  private setThresholds(data: Record<string, string> | undefined): void {
    // A name absent from the data becomes 0 and so counts as met. Without any data the thresholds
    // are undefined, and `check` does nothing.
    this.thresholds = data && thresholdNames.map(name => Number(data[name] ?? 0));
    if (data) RoleProxy.Ins.sendConditionPay({ payThreshold: Number(data['payT'] ?? 0) });
  }

  private report(thresholds: readonly number[]): void {
    // The report carries the thresholds, not the player's own numbers: a threshold of 60 goes out
    // as stat2 60 even if the player has 75.
    const stats = Object.fromEntries(statNames.map((name, i) => [name, thresholds[i]]));
    RoleProxy.Ins.sendConditionReport({ ...stats, boundPhone: this.phone || 'unknown' });
  }

  private stopTimer(): void {
    TimerMgr.Ins.remove(this.timer);
    this.timer = 0;
  }

  // ---------------------------------------------------------------- questions

  private askConditions(step: Step, done: (answer: Record<string, unknown>) => void): void {
    const { account, app_id, cch_id, sdkUid, clientKind } = AgentMgr.Ins;
    const { s_id = '', s_name = '' } = platformPort.agent().currentServer ?? {};
    this.ask(HostType.Report, done, {
      action: 'phoneReward',
      step,
      pt_id: webPort.hosts().PtId,
      udid: account,
      app_id,
      cch_id,
      third_id: sdkUid,
      client_tag: String(clientKind),
      rid: String(this.role.info?.roleId ?? ''),
      server_no: String(s_id),
      server_name: s_name,
    });
  }

  private askCentre(): void {
    const { account, sdkExt } = AgentMgr.Ins;
    const { app_id = '', cch_id = '' } = sdkExt;
    const params = { action: 'phoneState', app_id, cch_id, openid: account };
    this.ask(
      HostType.Center,
      ({ code, data }) => {
        this.isBound = code === 200 && Boolean((data as { bind?: unknown } | undefined)?.bind);
      },
      params,
    );
  }

  private askHost(): void {
    // Not bound until the host says otherwise. The setter also tells the listeners and may start
    // the polling before the host has replied.
    this.isBound = false;
    SDKMgr.Ins.sdk.cmd(
      { kind: CmdType.PhoneBind, subType: 'check' },
      whileSamePlayer(({ data }) => {
        this.isBound = Boolean(data);
      }),
    );
  }

  private ask(host: HostType, done: (answer: Record<string, unknown>) => void, fields: Record<string, string>): void {
    // Wrapped before the request goes out, which ties the answer to the player who asked. A
    // missing answer becomes {}, and the callers read that as no thresholds, not met or not bound.
    const answer = whileSamePlayer(done);
    WebApi.get(host, webParams(fields), (_error, text) => answer(readAnswer<Record<string, unknown>>(text) ?? {}));
  }
}
