import { drivers } from '../../engine/drivers';
import { system } from '../../engine/system';
import type { LogFields, LoggedOrder, LoggedPayment, LoggedTrackback } from './LogRecords';
import { localTime, NO_TIME, timeLength } from './logTime';
import { PostQueue } from './PostQueue';
import { RepeatedTexts } from './RepeatedTexts';
import { readRecord } from './readRecord';
import { APP_ALIAS, unknownFields } from './unknownFields';

/** The part of it that the game uses. */
export type GameLog = Pick<
  ClientLog,
  | 'fmtTime'
  | 'setSdkUid'
  | 'setComm'
  | 'info'
  | 'login'
  | 'payCreateOrder'
  | 'payCall'
  | 'paySucc'
  | 'firstEvent'
  | 'trackback'
  | 'trackback2'
>;

const TRACKBACK_LIMIT = 100;
const TEXT_LIMIT = 4096;
const BRIEF_LIMIT = 128;

/** Times below it are seconds. */
const LAST_SECOND = 2147483647;

/** Where the device keeps what later starts need. */
const stored = { comm: '_clilog_comm_', postIdx: '_clilog_postIdx_', uid: '_clilog_uid_' };

/** The log may never be what breaks the game. Its own errors name it, so that it doesn't post them. */
function guarded<Args extends unknown[]>(
  method: (this: ClientLog, ...args: Args) => void,
  { name }: ClassMethodDecoratorContext<ClientLog>,
) {
  return function (this: ClientLog, ...args: Args): void {
    try {
      method.apply(this, args);
    } catch (error) {
      console.error(`clilog ${String(name)} error`, error);
    }
  };
}

/**
 * Tells the log server what happens to players: starts, logins, payments, errors. It runs before the game does and
 * knows nothing of it; the game tells it who plays, by `setComm`.
 */
export class ClientLog {
  /** Where the host app says that the player came from. */
  scene = '';
  private readonly comm: LogFields = readRecord(drivers.storage.get(stored.comm));
  private uid: string;
  private postIdx = Number(drivers.storage.get(stored.postIdx)) || 0;
  /** Keeps the records of several apps apart. */
  private app = APP_ALIAS;
  private readonly startTime = drivers.clock.now();
  private readonly queue = new PostQueue();
  private readonly errors = new RepeatedTexts();
  private readonly infos = new RepeatedTexts();
  private readonly firsts = new Set<string>();
  private trackbacks = 0;
  private lastOrderId: string | number = '';

  constructor() {
    console.log('clilog init');
    Object.assign(this.comm, {
      model: `engineVer:${system.version}`,
      os: system.osName,
      os2: system.osVersion,
      platform: String(system.platform),
    });
    for (const [name, value] of Object.entries(unknownFields)) this.comm[name] ??= value;
    this.uid = String(this.comm['sdkuid']);
  }

  /** Milliseconds. */
  get runTime(): number {
    return drivers.clock.now() - this.startTime;
  }

  /** Seconds or milliseconds; now by default. */
  fmtTime(time?: number): string {
    if (!time) return localTime(drivers.clock.now());
    return localTime(time < LAST_SECOND ? time * 1000 : time);
  }

  // ---------------------------------------------------------------- who plays, and where

  /** Of the account. */
  setSdkUid(uid = ''): void {
    this.uid = uid;
    this.forgetTexts();
    this.setComm({ sdkuid: uid });
    this.firstEvent('_setSdkUid');
    if (!drivers.storage.get(stored.uid)) drivers.storage.set(stored.uid, uid);
  }

  /** What all records say from now on, also after the next start. */
  @guarded
  setComm(fields: LogFields): void {
    const { comm } = this;
    for (const [name, value] of Object.entries(fields)) {
      const isTime = typeof value === 'number' && (name === 'roleCreateTime' || name === 'clientTime');
      comm[name] = isTime ? this.fmtTime(value) : value;
    }
    if (fields['version']) comm['installVersion'] ||= fields['version'];
    drivers.storage.set(stored.comm, toText(comm));
  }

  /** What is known of the device: `{ brand: 'X' }` becomes "|brand:X". */
  addModel(facts: LogFields): void {
    for (const [name, value] of Object.entries(facts)) {
      if (value !== undefined) this.comm['model'] += `|${name}:${value}`;
    }
  }

  /** As the host knows the app. */
  setPackage(name: string): void {
    this.comm['pkname'] = name;
    this.app = name;
  }

  // ---------------------------------------------------------------- what happens

  @guarded
  startup(startver: string, demo?: string): void {
    this.post({ table: 'startup', startver, demo }, { isRetried: true });
  }

  /** `lastLogin`: when the player was here before. */
  @guarded
  login(token: string, lastLogin?: number): void {
    const { roleid, deviceid } = this.comm;
    if (!isKnown(roleid)) return;
    const storedId = drivers.storage.get('deviceid');
    if (!deviceid && storedId) this.setComm({ deviceid: storedId });
    this.post({
      table: 'login',
      token,
      lastLogin: lastLogin ? this.fmtTime(lastLogin) : NO_TIME,
      only: `${this.app}_${roleid}`,
    });
    this.firstEvent('_login');
  }

  @guarded
  payCreateOrder(order: LoggedOrder): void {
    this.lastOrderId = order.orderId;
    this.postPayment(order.orderId, {
      orderIdTime: this.fmtTime(),
      payTime: NO_TIME,
      serverSucTime: NO_TIME,
      orderId: String(order.orderId),
      productId: order.productId ?? 0,
      goodsId: order.goodsId ?? '',
      price: order.price ?? 0,
      localPrice: order.localPrice ?? 0,
      showPrice: order.showPrice ?? '',
      sdkOrderId: order.sdkOrderId ?? '',
      sdkOrderId2: order.sdkOrderId2 ?? '',
      currencySymbol: order.currencySymbol ?? 'CNY',
      reward: order.reward ?? '',
      payInfo: order.payInfo ?? '',
    });
  }

  /** The host was asked for the money. By default of the last order. */
  @guarded
  payCall({ orderId }: LoggedPayment = {}): void {
    this.postPayment(orderId || this.lastOrderId, { payTime: this.fmtTime() });
  }

  @guarded
  paySucc({ orderId = '', serverSucTime, sdkOrderId = '', sdkOrderId2 = '' }: LoggedPayment): void {
    this.postPayment(orderId, { serverSucTime: this.fmtTime(serverSucTime), sdkOrderId, sdkOrderId2 });
  }

  /** All records of one order have the same `only`: the server makes one of them. */
  private postPayment(orderId: string | number, fields: LogFields): void {
    const { roleid } = this.comm;
    if (!isKnown(roleid) || !this.uid || !orderId) return;
    const only = `${this.app}_${roleid}_${orderId}`;
    this.post({ table: 'rolePay', only, ...fields }, { isRetried: true, path: '/pay' });
  }

  /** Once for each account on this device. */
  @guarded
  firstEvent(eventname: string, msg = this.scene): void {
    if (!this.uid) {
      console.error('clilog firstEvent error uid is empty');
      return;
    }
    const only = `f_${this.app}_${this.uid}_${eventname}`;
    if (this.firsts.has(only) || drivers.storage.get(only)) return;
    this.firsts.add(only);
    drivers.storage.set(only, 'true');
    this.post({ table: 'firstEvent', only, eventname, msg }, { isRetried: true, path: '/first' });
  }

  @guarded
  info(text: string, brief = text.slice(0, BRIEF_LIMIT)): void {
    if (!this.infos.isRepeated(text)) this.post({ table: 'info', msg: text.slice(0, TEXT_LIMIT), brief });
  }

  // ---------------------------------------------------------------- errors

  trackback(oriErr = '', file = '', opMsg = '', localstr = '', upvaluestr = '', err = ''): void {
    this.trackback2({ oriErr, file, opMsg, localstr, upvaluestr, err });
  }

  @guarded
  trackback2(error: LoggedTrackback): void {
    if (++this.trackbacks > TRACKBACK_LIMIT) return;
    const { oriErr = '', file = '', opMsg = '', localstr = '', upvaluestr, err = '' } = error;
    const stack = upvaluestr || String(new Error().stack);
    this.post({ table: 'trackback', oriErr, file, opMsg, localstr, upvaluestr: stack, err });
  }

  /** A line of the console's errors. */
  consoleError(line: string): void {
    if (!line.includes('clilog') && !this.errors.isRepeated(line)) {
      this.trackback2({ file: 'console.error', localstr: line });
    }
  }

  /** The game came back to the screen. */
  onShow(): void {
    console.log('clilog EVENT_SHOW');
    this.forgetTexts();
    this.trackbacks = 0;
  }

  private forgetTexts(): void {
    this.errors.clear();
    this.infos.clear();
  }

  // ---------------------------------------------------------------- sending

  private post(record: LogFields, { isRetried = false, path = '' } = {}): void {
    const full = { ...this.comm };
    for (const [name, value] of Object.entries(record)) full[name] = value ?? full[name];
    full['only'] ??= this.nextId();
    full['clientTime'] ??= this.fmtTime();
    full['onlineTimelen'] ??= timeLength(this.runTime);
    this.queue.add(logUrl() + path, toText(full), isRetried);
  }

  private nextId(): string {
    drivers.storage.set(stored.postIdx, String(++this.postIdx));
    return `${this.uid}_${this.postIdx}`;
  }
}

/** The page may say where the log goes; else to the usual port of its own host. */
function logUrl(): string {
  if (globalThis.$logUrl) return globalThis.$logUrl;
  const host = globalThis.location?.hostname || 'localhost';
  return globalThis.$isForeign ? `http://${host}:23877/pkp/all` : `https://${host}:23876/pkp/all`;
}

const isKnown = (id: unknown) => !!id && id !== '0';

/** Ids may have more digits than a number. */
const toText = (fields: LogFields) =>
  JSON.stringify(fields, (_, value) => (typeof value === 'bigint' ? String(value) : value));
