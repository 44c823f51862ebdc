/*
 * Lays out the glance at the attributes: the sums first, then a heading with the factors below it.
 */
import { attrRow } from '../../../ui/common/attr/attrPrefabs';
import { GOLD } from '../../../ui/prefabs/colors';
import { glanceFrame } from '../../../ui/prefabs/frames';
import { layoutList } from '../../../ui/prefabs/lists';
import { text } from '../../../ui/prefabs/texts';

/**
 * The row is named after its list, such as "sumsAttr", which keeps the two lists apart.
 */
const attrs = (name: string) =>
  layoutList(name, { size: [440, 0] }, { type: 'vertical' }, attrRow(`${name}Attr`, { size: [440, 46], fontSize: 26 }));

export default glanceFrame(
  'SoulCastAttrPopup',
  '铸魂属性',
  { width: 520, spacing: 16 },
  attrs('sums'),
  text('factorsTitle', '境界突破加成', { fontSize: 26, color: GOLD }),
  attrs('factors'),
);
