import { comp, node, type PrefabNode } from '../../../engine/prefab';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { GOLD } from '../../../ui/prefabs/colors';
import { column, fill } from '../../../ui/prefabs/layouts';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { left, outlined } from '../../../ui/prefabs/texts';
import { ImageRichText } from '../../../ui/widgets/ImageRichText';

const SIZE = [250, 76] as const;
const small = { ...left, size: [166, 24], fontSize: 18 } as const;

const entry = (name: string, icon: string, ...texts: PrefabNode[]): PrefabNode =>
  node(
    name,
    { active: false, size: SIZE },
    plate('ui/common/shade'),
    comp(ColorBtn),
    node(`${name}Icon`, { at: [-86, 0], scale: 0.7 }, picture(icon)),
    ...texts,
  );

const caption = (name: string, string: string, y = 15) =>
  outlined(name, string, { ...left, at: [-46, y], size: [166, 30], fontSize: 22, color: GOLD });

export default node(
  'HomeEntries',
  { at: [-228, 0], size: [250, 0] },
  fill({ bottom: 250 }),
  column(6),
  entry(
    'canyonBtn',
    'ui/main/btn_map',
    caption('canyonName', '深渊峡谷'),
    outlined('lb_canyon', '', { ...small, at: [-46, -15] }),
  ),
  entry(
    'advBtn',
    'ui/main/btn_season',
    caption('advName', '除魔竞魁'),
    node('rich_adv', { at: [-46, -15], anchor: [0, 0.5] }, comp(ImageRichText, { fontSize: 18 })),
  ),
  entry(
    'redPacketBtn',
    'ui/main/btn_gift',
    caption('lb_pvp1', '争霸红包', 22),
    outlined('lb_redPackets', '', { ...small, at: [-46, -2] }),
    outlined('lb_redPacketTime', '', { ...small, at: [-46, -24] }),
  ),
);
