import { ProfileKind } from '../data/GameConst';
import type { Fish } from '../net/records/Fish';
import { attrsOf } from './gear/jarRules';
import type { FishingAttrRow } from './PrefixNumLabel';

/** What a spirit gives to a hero. */
export const spiritAttrRows = ({ attrs }: Fish, valuePrefix?: string): FishingAttrRow[] =>
  attrsOf(attrs).map(([kind, value]) => {
    return { kind, value, attrKind: ProfileKind.Player, separator: ':', toFixed: 2, valuePrefix };
  });
