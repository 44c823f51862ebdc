import { toast } from '../../core/open/toast';
import { drivers } from '../../engine/drivers';
import { startHosts } from './startHosts';
import '../../core/globals';

/** What mini-game hosts want to be asked and told while the game starts. */
export function hookHost(): void {
  if ($wechat && startHosts.wx) hookWeChat(startHosts.wx);
  if ($oppo && startHosts.qg) hookOppo(startHosts.qg);
}

/** QQ has the same. */
function hookWeChat(wx: NonNullable<typeof startHosts.wx>): void {
  wx.setKeepScreenOn?.({ keepScreenOn: true });
  wx.onMemoryWarning?.(() => {
    wx.triggerGC?.();
    ($['forceGC'] as (() => void) | undefined)?.();
  });
  wx.onNetworkWeakChange?.(({ weakNet }) => {
    if (!weakNet) return;
    console.log('弱网啊!');
    const warn = () => toast.show('当前网络差...');
    warn();
    drivers.clock.setTimeout(warn, 1500);
  });
}

/** Its own progress bar runs until the game shows something itself. */
function hookOppo(qg: NonNullable<typeof startHosts.qg>): void {
  qg.onMonitorReport?.(report => (report.code === 0 ? console.log : console.error)('reportMonitor', report));
  if (qg.setLoadingProgress) {
    let progress = 0;
    qg.setLoadingProgress({ progress });
    const timer = drivers.clock.setInterval(() => {
      if (globalThis.$wx_ok) {
        drivers.clock.clear(timer);
        qg.loadingComplete?.({});
        qg.reportMonitor?.('load_res_complete');
        return;
      }
      progress = progress === 0 ? 1 : Math.min(progress + 2, 99);
      qg.setLoadingProgress!({ progress });
    }, 20);
  }
  qg.reportMonitor?.('load_res_begin');
}
