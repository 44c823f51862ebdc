import type { RowOf } from '../../core/tables/defineTable';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { TurretTable } from '../TurretTable';

export type BoostRow = RowOf<typeof TurretTable>;

/** What a boost does: a caption and a value for each line. */
export function boostLines({ time, shotsPerSecond, speedUp, abilities }: BoostRow, damageNote?: string) {
  const [attr = 0, value = 0] = abilities?.[0] ?? [];
  return [
    ['时间', `+${time / 60}分钟`],
    damageNote ? ['', damageNote] : ['伤害', `${shotsPerSecond}次/秒`],
    ['加速', `${speedUp}%`],
    ['能力', `+${value / 100}%${EntityConfigUtil.attrName(attr)}`],
  ] as const;
}
