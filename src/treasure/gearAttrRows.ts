import { EntityConfigUtil } from '../net/entity/EntityConfigUtil';
import type { GearAttrRow } from './GearAttrItem';

/** Of these the team has the best one only. */
const ONLY_ONE = '（唯一）';

/** For `attrSection`. `bonus` is a percentage that comes on top. */
export const gearAttrRows = (attrs: readonly (readonly [id: number, value: number])[], bonus = 0): GearAttrRow[] =>
  attrs.map(([kind, value]) => ({
    kind,
    value,
    valuePrefix: '+',
    valueSuffix: EntityConfigUtil.attrSuffix(kind) + (EntityConfigUtil.isTeamAttr(kind) ? ONLY_ONE : ''),
    toFixed: 2,
    extraValue: Math.round((value * bonus) / 100),
    extraPrefix: '+',
  }));
