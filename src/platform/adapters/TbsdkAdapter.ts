import { RegisterClass } from '../../core/base/RegisterClass';
import { Logger } from '../../core/log/Logger';
import { hostApps } from '../../core/settings';
import { engine } from '../../engine/Engine';
import { hosts } from '../hosts/hosts';
import { platformPort } from '../platformPort';
import type { HostOrder } from './HostOrder';
import { insetTop, TALL_SCREEN } from './insetTop';
import { ReadyAdapter } from './ReadyAdapter';

/** Why the SDK hears of a role. */
enum RoleReport {
  Created = 0,
  Entered = 1,
  LevelUp = 2,
  Renamed = 3,
}

/** A web page with the maker's own SDK. The page's address says who the player is. */
@RegisterClass('TbsdkAdapter')
export class TbsdkAdapter extends ReadyAdapter {
  protected override start(): void {
    const { appId: appid } = hostApps.tbsdk;
    $log.setComm({ pkname: `tollerby:${appid}` });
    this.attempt('初始化', done => hosts.TBSDK?.init({ appid, debug: false, platform: 'h5' }, done));
    if (globalThis.matchMedia?.(TALL_SCREEN).matches) insetTop();
  }

  override login(): void {
    const [sid, uid, gid, sign] = ['sid', 'uid', 'gid', 'sign'].map(pageParam);
    $log.setComm({ channel: 'tollerby' });
    Logger.log('TBSDK uid', uid);
    this.reportLogin({ s_uid: uid, hostToken: JSON.stringify({ sid, uid, gid, sign }) });
  }

  override pay(text: string): void {
    const order: HostOrder = JSON.parse(text);
    const wanted = {
      price: order.itemPrice,
      productName: order.itemName,
      productDesc: order.itemDesc,
      attach: order.orderId,
      apId: order.itemSDKId,
      serverId: order.serverId,
      serverName: order.serverName,
      roleId: String(order.playerId),
      roleName: order.name,
    };
    this.attempt('支付', done => hosts.TBSDK?.pay(wanted, done));
  }

  override roleCreated(): void {
    this.reportRole(RoleReport.Created);
  }

  override roleEntered(): void {
    this.reportRole(RoleReport.Entered);
  }

  override lv_up(): void {
    this.reportRole(RoleReport.LevelUp);
  }

  override name_up(): void {
    this.reportRole(RoleReport.Renamed);
  }

  private reportRole(kind: RoleReport): void {
    const { currentServer } = platformPort.agent();
    const role = platformPort.role();
    const record = {
      serverId: currentServer?.s_id,
      serverName: currentServer?.s_name,
      roleLevel: String(role?.level ?? 0),
      roleName: role?.name,
      roleId: String(role?.roleId ?? ''),
      kind,
    };
    this.attempt('角色上报', done => hosts.TBSDK?.reportRole(record, done));
  }

  /** The game goes on without the SDK. */
  private attempt(what: string, call: (done: (answer: unknown) => void) => void): void {
    try {
      call(answer => Logger.log(`${what}：`, JSON.stringify(answer)));
    } catch (error) {
      Logger.error(`TBSDK ${what}`, error);
    }
  }

  override restart(): void {
    engine.restart();
  }

  override exitGame(): void {
    engine.end();
  }
}

/** A plus sign stays one: signatures hold some. */
function pageParam(name: string): string {
  const [, value = ''] = new RegExp(`[?&]${name}=([^&#]*)`).exec(globalThis.location?.href) ?? [];
  try {
    return decodeURIComponent(value);
  } catch {
    return value;
  }
}
