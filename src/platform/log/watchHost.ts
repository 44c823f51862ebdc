import { engine } from '../../engine/Engine';
import { type HostKind, hostKind } from '../hosts/hostKind';
import { hosts } from '../hosts/hosts';
import type { QgHost } from '../hosts/QgHost';
import type { ClientLog } from './ClientLog';
import { readRecord } from './readRecord';

/** Milliseconds. The host also tells of the first time that it shows the game. */
const FIRST_SHOW = 5000;

/** Posts that the game has started, and from now on every error and every return to the screen. */
export function watchHost(log: ClientLog): void {
  try {
    watch[hostKind()](log);
  } catch (error) {
    console.error('clilog startup error', error);
  }
  if (!globalThis.$preview) watchConsole(log);
  engine.on('show', () => log.onShow());
}

const watch: Record<HostKind, (log: ClientLog) => void> = {
  wx: watchWx,
  qq: watchWx,

  tt(log) {
    const tt = hosts.tt!;
    if (!tt.getLaunchOptionsSync) return;
    const options = tt.getLaunchOptionsSync();
    log.scene = `tt scene:${options.scene}`;
    log.startup('cool tt', JSON.stringify(options));
    tt.onShow(() => {
      if (tt.getEnterOptionsSync && log.runTime > FIRST_SHOW) {
        log.startup('onShow tt', JSON.stringify(tt.getEnterOptionsSync()));
      }
    });
    tt.onUnhandledRejection?.(({ reason, promise }) => {
      const oriErr = String((reason as Error | undefined)?.message ?? reason);
      log.trackback2({ file: 'tt.onUnhandledRejection', oriErr, localstr: String(promise) });
    });
    tt.onError(error => log.trackback2({ file: 'tt.onError', oriErr: String(error) }));
  },

  oppo(log) {
    const options = hosts.qg!.getNavigateOptions?.() ?? -1;
    log.startup('cool qk', typeof options === 'object' ? JSON.stringify(options) : String(options));
    watchQg(log, hosts.qg!);
  },

  vivo(log) {
    log.startup('cool vivo', advertOf(hosts.qg!));
    watchQg(log, hosts.qg!);
  },

  my(log) {
    const my = hosts.my!;
    const options = my.getLaunchOptionsSync();
    log.scene = `alipay scene:${options.scene}`;
    log.startup('cool alipay', JSON.stringify(options));
    my.onShow(() => {
      if (log.runTime > FIRST_SHOW) log.startup('onShow alipay', JSON.stringify(my.getLaunchOptionsSync()));
    });
    my.onError((error, detail) =>
      log.trackback2({ file: 'my.onError', oriErr: String(error), localstr: String(detail ?? '') }),
    );
  },

  native: watchPage,
  web: watchPage,
};

function watchWx(log: ClientLog): void {
  const wx = hosts.wx!;
  const options = wx.getLaunchOptionsSync();
  log.scene = `wx scene:${options.scene}`;
  log.startup('cool wx', JSON.stringify(options));
  wx.onShow(() => {
    if (log.runTime > FIRST_SHOW) log.startup('onShow wx', JSON.stringify(wx.getEnterOptionsSync?.() ?? {}));
  });
  wx.onUnhandledRejection?.(({ reason, promise }) => {
    try {
      const texts = { oriErr: JSON.stringify(reason), localstr: JSON.stringify(promise) };
      log.trackback2({ file: 'wx.onUnhandledRejection1', ...texts });
    } catch {
      log.trackback2({ file: 'wx.onUnhandledRejection2', oriErr: String(reason), localstr: String(promise) });
    }
  });
  wx.onError(({ message, stack }) => log.trackback2({ file: 'wx.onError', oriErr: message, localstr: stack }));
}

function watchQg(log: ClientLog, qg: QgHost): void {
  qg.onError(({ location, message, stack }) =>
    log.trackback2({ file: 'qg.onError', oriErr: location, localstr: message, upvaluestr: stack }),
  );
}

/** Which advert brought the player here. */
function advertOf(qg: QgHost): string | undefined {
  const { query, referrerInfo } = qg.getLaunchOptionsSync?.() ?? {};
  if (referrerInfo?.extraData) return JSON.stringify(referrerInfo.extraData);
  if (query?.internal_channel !== 'deeplink') return undefined;
  const uri = String(readRecord(query.custom_params)['origin_uri'] ?? '');
  const names = ['adid', 'clickid', 'creativeid', 'creativetype', 'source_aid'];
  return names.map(name => `${name}:${new RegExp(`${name}=([^&]*)`).exec(uri)?.[1] ?? ''}`).join('|');
}

/** An error goes to the console, and from there to the log. */
function watchPage(log: ClientLog): void {
  log.startup('hello');
  globalThis.addEventListener?.('error', ({ message, filename, lineno, colno, error }) =>
    console.error('window.onerror', message, filename, lineno, colno, error),
  );
  globalThis.addEventListener?.('unhandledrejection', ({ reason }) =>
    log.trackback2({
      file: 'window.onunhandledrejection',
      oriErr: String(reason?.stack),
      localstr: reason?.message,
      upvaluestr: String(reason),
    }),
  );
}

function watchConsole(log: ClientLog): void {
  const write = console.error;
  console.error = (...values: unknown[]) => {
    write.apply(console, values);
    log.consoleError(values.map(textOf).join('|'));
  };
}

function textOf(value: unknown): string {
  if (value instanceof Error) return String(value.stack ?? value);
  if (typeof value !== 'object' || !value) return String(value ?? undefined);
  try {
    return JSON.stringify(value);
  } catch {
    return '[obj catch]';
  }
}
