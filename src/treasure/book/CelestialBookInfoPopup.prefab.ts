import { node, type PrefabNode } from '../../engine/prefab';
import { wearerHead } from '../../hero/gear/wearerHeadPrefab';
import { skillRow } from '../../hero/skill/heroSkillPrefab';
import { attrRow } from '../../ui/common/attr/attrPrefabs';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { button } from '../../ui/prefabs/buttons';
import { MUTED } from '../../ui/prefabs/colors';
import { columnPopup, panel } from '../../ui/prefabs/frames';
import { column, row } from '../../ui/prefabs/layouts';
import { layoutList } from '../../ui/prefabs/lists';
import { left, outlined, text } from '../../ui/prefabs/texts';

const WIDTH = 584;

const section = (title: string, list: PrefabNode): PrefabNode =>
  node(
    `${list.name}Section`,
    { size: [WIDTH, 0] },
    column(6),
    text(`${list.name}Title`, title, { fontSize: 24, color: MUTED }),
    list,
  );
const attrs = (name: string): PrefabNode =>
  layoutList(
    name,
    { size: [WIDTH, 0] },
    { type: 'grid', spacingX: 16 },
    attrRow(`${name}Attr`, { size: [(WIDTH - 16) / 2, 40] }),
  );

export default columnPopup(
  'CelestialBookInfoPopup',
  '天 书',
  { width: 640, spacing: 14 },
  panel(
    'about',
    { size: [WIDTH, 156] },
    itemIcon('icon', { at: [-214, 0], scale: 1.15 }, { showNum: false }),
    outlined('bookName', '', { at: [-136, 46], size: [280, 42], ...left, fontSize: 32 }),
    text('quality', '', { at: [-136, 8], ...left, fontSize: 24, color: MUTED }),
    text('desc', '', {
      at: [-136, -10],
      size: [410, 60],
      anchor: [0, 1],
      horizontalAlign: 'left',
      verticalAlign: 'top',
      wrap: true,
      fontSize: 22,
      lineHeight: 28,
    }),
    wearerHead('reader', { at: [240, 34] }),
  ),
  section('【天书全体属性】', attrs('shared')),
  section('【星级属性】', attrs('stars')),
  section(
    '【天书技能】',
    layoutList('skills', { size: [WIDTH, 0] }, { type: 'vertical', spacingY: 6 }, skillRow('skill', WIDTH)),
  ),
  node(
    'buttons',
    { size: [0, 76] },
    row(24),
    button('takeOffBtn', '卸 下'),
    button('growBtn', '培 养', { color: 'blue' }),
  ),
);
