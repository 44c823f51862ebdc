import type { Thing } from '../../bag/item/ItemTable';
import { configOf } from '../../core/tables/configOf';

/** Of the soul casting, in `ConfigTable`. Times are seconds. */
export const soulCastConfig = {
  /** Points that a casting gains by itself, and in how many seconds. */
  rate: configOf<readonly [points: number, seconds: number]>('soulCastRate', [1, 1]),
  /** Adverts a day, how long the next one takes, and how much time each of them saves. */
  adLimit: configOf('soulCastAdLimit', 0),
  adPause: configOf('soulCastAdCooldown', 0),
  adSeconds: configOf('soulCastAdSeconds', 0),
  /** The item that saves time, and how much. */
  speedItem: configOf<readonly (readonly [kind: number, code: number])[]>('soulCastSpeedItem', []),
  itemSeconds: configOf('soulCastItemSeconds', 0),
  talentReset: configOf<readonly Thing[]>('ResetTalent', []),
} as const;
