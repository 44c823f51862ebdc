import { comp, node, type PrefabNode, ref } from '../../../engine/prefab';
import { RuneAttrItem } from '../../../equip/rune/RuneAttrItem';
import { attrRow } from '../../../ui/common/attr/attrPrefabs';
import { HeroAttrItemComponent } from '../../../ui/common/attr/HeroAttrItemComponent';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { columnPopup } from '../../../ui/prefabs/frames';
import { column } from '../../../ui/prefabs/layouts';
import { layoutList } from '../../../ui/prefabs/lists';
import { plate } from '../../../ui/prefabs/pictures';
import { outlined, text } from '../../../ui/prefabs/texts';

const ROW = [440, 56] as const;

const row = attrRow('option', { size: ROW, fontSize: 26 });
const option: PrefabNode = {
  ...row,
  components: row.components.map(part =>
    part.cls === HeroAttrItemComponent ? comp(RuneAttrItem, { ...part.fields, selectedMark: ref('picked') }) : part,
  ),
  children: [
    node('ground', { size: ROW }, plate('ui/common/row')),
    node('picked', { size: ROW }, plate('ui/common/selection')),
    ...row.children,
  ],
};

const field = (name: string, title: string, cell: PrefabNode) =>
  node(
    `${name}Field`,
    { size: [500, 0] },
    plate('ui/common/panel'),
    column(12, 16),
    text(`${name}Title`, title, { fontSize: 24, color: MUTED }),
    layoutList(name, { size: [ROW[0], 0] }, { type: 'vertical', spacingY: 8 }, cell),
  );

export default columnPopup(
  'RuneOptionPickerPopup',
  '自选属性',
  { width: 600, spacing: 20 },
  node('thing', { size: [0, 130] }, itemIcon('icon', { scale: 1.15 })),
  outlined('runeName', '', { size: [400, 36], fontSize: 28, color: GOLD }),
  field('attrs', '基础属性', attrRow('attr', { size: [ROW[0], 40] })),
  field('options', '请选择一条自选属性', option),
  button('confirmBtn', '确 定', { size: [240, 80], color: 'green', fontSize: 30 }),
);
