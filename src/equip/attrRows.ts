import type { AttrRow } from '../ui/common/attr/HeroAttrItemComponent';

/** "攻击 +120" for each attribute. */
export const attrRows = (attrs: readonly (readonly [id: number, value: number])[] = [], color?: string): AttrRow[] =>
  attrs.map(([kind, value]) => ({
    kind,
    value,
    valuePrefix: '+',
    showIcon: false,
    nameColor: color,
    valueColor: color,
  }));
