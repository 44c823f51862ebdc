import { Logger } from '../../core/log/Logger';
import { toast } from '../../core/open/toast';
import { deviceKeys } from '../../core/settings';
import { drivers } from '../../engine/drivers';
import type { VersionAnswer, VersionConfig } from './VersionConfig';

/** Milliseconds. Toasts have to be there first. */
const TOAST_DELAY = 2000;

/** Undefined when it is nothing that one could work with. */
export function configOf(answer: VersionAnswer | string | undefined): VersionConfig | undefined {
  try {
    const { data }: VersionAnswer = typeof answer === 'string' ? JSON.parse(answer) : answer;
    return data && Object.keys(data).length ? data : undefined;
  } catch {
    return undefined;
  }
}

/** `none` also says that there is nothing. */
export const given = (value: number | string | undefined, none?: string) =>
  value && String(value) !== none ? String(value) : undefined;

/** A tester may want the configuration of another version than the one that runs. */
export function wantedVersion(): string {
  const wanted = drivers.storage.get(deviceKeys.testConfig);
  if (!wanted) return String(mkVerNum);
  Logger.log(`使用版本配置:${wanted}`);
  drivers.clock.setTimeout(() => toast.show(`使用版本配置:${wanted}`), TOAST_DELAY);
  return Number(wanted) ? wanted : '1';
}
