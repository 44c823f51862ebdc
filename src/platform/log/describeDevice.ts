/*
 * Fills the log's common fields with facts about device and app. `describeDevice` runs the one
 * entry of `describe` that matches `hostKind()`, then adds the screen and the QuickSDK channel.
 * The entries give facts to `addModel`, which appends them to one text, to `setComm`, which also
 * stores them for later starts, and to `setPackage`, which changes the app name inside record ids.
 * What a host delivers by callback is only in records posted after that.
 */
import { drivers } from '../../engine/drivers';
import { engine } from '../../engine/Engine';
import { system } from '../../engine/system';
import { type HostKind, hostKind } from '../hosts/hostKind';
import { hosts } from '../hosts/hosts';
import type { ClientLog } from './ClientLog';
import type { LogFields } from './LogRecords';
import { readRecord } from './readRecord';

/** Tells the log what the host knows of the device and of the app. Some of it comes later. */
export function describeDevice(log: ClientLog): void {
  // A host call that throws costs the facts that would have followed it in its entry; the steps
  // below still run.
  try {
    describe[hostKind()](log);
  } catch (error) {
    // The word `clilog` keeps `consoleError` from posting this line.
    console.error('clilog init error', error);
  }
  if (system.version.startsWith('2')) {
    const { window, safeArea } = engine.screen;
    log.addModel({ winSize: JSON.stringify(window), safeArea: JSON.stringify(safeArea) });
  }
  const { channelCode, productCode } = hosts.QuickSDK ?? {};
  // Channel 12 gives the `pkname` "qk12" in place of the one set so far; the app name inside
  // record ids stays as `setPackage` left it.
  if (channelCode) log.setComm({ pkname: `qk${channelCode}`, channel: String(channelCode) });
  if (productCode) log.addModel({ qk: productCode });
}

const describe: Record<HostKind, (log: ClientLog) => void> = {
  wx(log) {
    const { appId, envVersion, version } = hosts.wx!.getAccountInfoSync().miniProgram;
    log.setPackage(appId);
    const { brand, model, cpuType } = hosts.wx!.getSystemInfoSync();
    log.addModel({ ver: `${envVersion}_${version}`, brand, model, cpuType });
  },

  qq(log) {
    log.setPackage('qq');
    const { brand, model, version } = hosts.wx!.getSystemInfoSync();
    log.addModel({ brand, model, qver: version });
  },

  tt(log) {
    // Without `getEnvInfoSync` the whole chain gives undefined, `.microapp` included, and the
    // package is skipped.
    const app = hosts.tt!.getEnvInfoSync?.().microapp;
    if (app) {
      log.setPackage(app.appId);
      log.addModel({ ver: `${app.envType}_${app.mpVersion}` });
    }
    const { appName, version, SDKVersion, brand, model, deviceScore } = hosts.tt!.getSystemInfoSync();
    const score = deviceScore && JSON.stringify(deviceScore);
    log.addModel({ 主: `${appName} ${version}`, SDKVersion, brand, model, deviceScore: score });
  },

  oppo(log) {
    const qg = hosts.qg!;
    log.addModel({ platformVersionCode: qg.getSystemInfoSync().platformVersionCode });
    log.setComm({ channel: qg.getProvider?.() ?? '' });
    qg.getSystemInfo?.({ success: ({ brand, model }) => log.addModel({ brand, model }) });
    qg.getManifestInfo?.({
      success({ manifest }) {
        const app = readRecord(manifest);
        if (app['package']) log.setPackage(String(app['package']));
        log.addModel({ ver: app['versionCode'] });
        if (app['name']) log.setComm({ appname: app['name'] });
      },
    });
    if (qg.getDeviceId) qg.getDeviceId({ success: ({ deviceId }) => log.setComm({ deviceid: deviceId }) });
    else log.setComm({ deviceid: 'low' });
  },

  vivo(log) {
    const qg = hosts.qg!;
    qg.getOAID?.({ success: ({ oaid }) => log.setComm({ deviceid: oaid }) });
    const { brand, model, product, platformVersionName, platformVersionCode, miniGame } = qg.getSystemInfoSync();
    log.addModel({ brand, model, product, platformVersionName, platformVersionCode });
    log.setComm({ channel: qg.getProvider?.() ?? '' });
    if (miniGame?.package) log.setPackage(miniGame.package);
  },

  my(log) {
    const { brand, model, version, app } = hosts.my!.getSystemInfoSync();
    log.addModel({ brand, model, aver: version, app });
  },

  native(log) {
    const { storage } = drivers;
    // Takes only what storage has: an empty value would overwrite what `comm` kept from an earlier
    // start.
    const facts: LogFields = {};
    for (const name of ['deviceid', 'appname']) if (storage.get(name)) facts[name] = storage.get(name);
    // `setComm` replaces `model` as a whole, so the engine's part is repeated in front. What
    // `addModel` adds later goes behind it.
    if (storage.get('model')) facts['model'] = `engineVer:${system.version}|${storage.get('model')}`;
    if (hosts.cpuAbi) facts['platform2'] = hosts.cpuAbi;
    log.setComm(facts);
    const name = storage.get('pkname');
    if (name) log.setPackage(name);
  },

  web(log) {
    // The greedy `.*` below finds the last name on the list: "Chrome/120.0 Safari/537.36
    // Edg/119.5" gives Edg and 119.5.
    const agent = globalThis.navigator?.userAgent ?? '';
    // Browsers name those that they are made of before themselves.
    const [, name, version] = /.*(Edg|OPR|Firefox|Chrome|Version)\/([\d.]+)/.exec(agent) ?? [];
    // Without a match both values are undefined, and `addModel` leaves them out.
    log.addModel({ browserType: name === 'Version' ? 'Safari' : name, browserVersion: version });
  },
};
