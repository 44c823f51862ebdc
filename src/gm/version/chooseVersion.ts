import { toast } from '../../core/open/toast';
import { deviceKeys } from '../../core/settings';
import { TimerMgr } from '../../core/time/TimerMgr';
import { drivers } from '../../engine/drivers';
import { SDKMgr } from '../../platform/SDKMgr';

/** Seconds in which the tester reads what was chosen. */
const RESTART_DELAY = 1.25;

const keep = (key: string, value: string | undefined) =>
  value ? drivers.storage.set(key, value) : drivers.storage.remove(key);

/** From the next start on that version runs, with the host configuration of another one if it is given. */
export function chooseVersion(version: string, current: string, config?: string): void {
  const isOther = version !== current;
  keep(deviceKeys.testVersion, isOther ? version : undefined);
  keep(deviceKeys.testConfig, isOther ? config : undefined);
  if (!isOther) toast.show(`已恢复线上版本:${version}`);
  else toast.show($isNative ? `版本:${version}` : `刷新后生效，版本:${version}`);
}

/** The build for players at home. */
export const chooseHomeBuild = (isHome: boolean): void => keep(deviceKeys.homeBuild, isHome ? 'true' : undefined);

/** Elsewhere the tester loads the page anew. */
export function restartApp(): void {
  if ($isNative) TimerMgr.Ins.once(RESTART_DELAY, () => SDKMgr.Ins.sdk.restart());
}
