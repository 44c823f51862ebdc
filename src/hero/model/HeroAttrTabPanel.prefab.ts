import { node, type PrefabNode } from '../../engine/prefab';
import { attrRow } from '../../ui/common/attr/attrPrefabs';
import { GOLD } from '../../ui/prefabs/colors';
import { glanceFrame } from '../../ui/prefabs/frames';
import { column } from '../../ui/prefabs/layouts';
import { layoutList } from '../../ui/prefabs/lists';
import { left, outlined } from '../../ui/prefabs/texts';

const WIDTH = 580;

const attrs = (name: string, height: number, fontSize: number): PrefabNode =>
  layoutList(
    name,
    { size: [WIDTH, 0] },
    { type: 'grid', spacingX: 20, spacingY: 4 },
    attrRow(`${name}Row`, { size: [280, height], fontSize }),
  );

const group = (name: string, title: string, list: PrefabNode): PrefabNode =>
  node(
    name,
    { size: [WIDTH, 0] },
    column(8),
    outlined(`${name}Title`, title, { at: [-WIDTH / 2, 0], fontSize: 26, color: GOLD, ...left }),
    list,
  );

export default glanceFrame(
  'HeroAttrTabPanel',
  '灵将属性',
  { width: WIDTH + 60, spacing: 20 },
  group('basicGroup', '基础属性', attrs('basic', 48, 26)),
  group('furtherGroup', '进阶属性', attrs('further', 40, 22)),
);
