/** Durations as the player reads them. All take seconds. */

const HOUR = 3600;
const DAY = 24 * HOUR;
const MONTH = 30;

const parts = (seconds: number) => ({
  d: Math.floor(seconds / DAY),
  h: Math.floor(seconds / HOUR) % 24,
  m: Math.floor(seconds / 60) % 60,
  s: seconds % 60,
});

/** 01:02:03; the hours go on beyond 99. */
export function formatHMS(seconds = 0, separator = ':'): string {
  const whole = Math.max(0, Math.floor(seconds));
  return [Math.floor(whole / HOUR), Math.floor(whole / 60) % 60, whole % 60].map(twoDigits).join(separator);
}

/** The largest unit, or two of them: 2个月, 3天4时, 5天, 6时7分, 8分钟 */
export function formatDuration(seconds = 0): string {
  if (seconds <= 0) return '0天0小时';
  const { d, h, m } = parts(seconds);
  if (d > MONTH) return `${Math.floor(d / MONTH)}个月`;
  if (d > 0) return h ? `${d}天${h}时` : `${d}天`;
  if (h > 0) return m ? `${h}时${m}分` : `${h}时`;
  return m > 0 ? `${m}分钟` : '小于1分钟';
}

/** Always two units, down to the second: 1天0时, 2时3分, 4分5秒, 6秒. Nothing is left: an empty text. */
export function formatCountdown(seconds = 0): string {
  if (seconds <= 0) return '';
  const { d, h, m, s } = parts(seconds);
  if (d > 0) return `${d}天${h}时`;
  if (h > 0) return `${h}时${m}分`;
  return m > 0 ? `${m}分${s}秒` : `${s}秒`;
}

/** How long somebody has been away. */
export function formatOffline(seconds = 0): string {
  const hours = Math.floor(seconds / HOUR);
  const { m, s } = parts(seconds);
  if (hours > 24 * MONTH) return `离线：${Math.floor(hours / 24 / MONTH)}月`;
  if (hours > 24) return `离线: ${Math.floor(hours / 24)}天`;
  if (hours >= 1) return `离线：${hours}小时`;
  if (m >= 1) return `离线：${m}分钟`;
  return s > 1 ? '离线：1分钟' : '在线';
}

export function formatAgo(seconds = 0): string {
  const hours = Math.floor(seconds / HOUR);
  const { m, s } = parts(seconds);
  if (hours >= 24 * MONTH) return `${Math.floor(hours / 24 / MONTH)}个月前`;
  if (hours >= 24) return `${Math.floor(hours / 24)}天前`;
  if (hours >= 1) return `${hours}小时前`;
  if (m >= 1) return `${m}分钟前`;
  return s > 1 ? '1分钟前' : '在线';
}

export const twoDigits = (value: number) => String(value).padStart(2, '0');
