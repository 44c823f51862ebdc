import { comp, node, type PrefabNode } from '../../../engine/prefab';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { GOLD } from '../../../ui/prefabs/colors';
import { column } from '../../../ui/prefabs/layouts';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { left, outlined } from '../../../ui/prefabs/texts';
import { ImageRichText } from '../../../ui/widgets/ImageRichText';

const SIZE = [200, 76] as const;
const small = { ...left, size: [142, 24], fontSize: 18 } as const;
const smaller = { ...small, fontSize: 16 } as const;

const entry = (name: string, icon: string, ...texts: PrefabNode[]): PrefabNode =>
  node(
    name,
    { active: false, size: SIZE },
    plate('ui/common/shade'),
    comp(ColorBtn),
    node(`${name}Icon`, { at: [-72, 0], scale: 0.55 }, picture(icon)),
    ...texts,
  );

const caption = (name: string, string: string, y = 15) =>
  outlined(name, string, { ...left, at: [-45, y], size: [142, 30], fontSize: 22, color: GOLD });

/** Between the two armies, where they hide nobody. */
export default node(
  'HomeEntries',
  { at: [-254, 178], size: [200, 0], anchor: [0.5, 1] },
  column(6),
  entry(
    'canyonBtn',
    'ui/main/btn_map',
    caption('canyonName', '妖邪入侵'),
    outlined('lb_canyon', '', { ...small, at: [-45, -15] }),
  ),
  entry(
    'advBtn',
    'ui/main/btn_season',
    caption('advName', '除魔竞魁'),
    node('rich_adv', { at: [-45, -15], anchor: [0, 0.5] }, comp(ImageRichText, { fontSize: 18 })),
  ),
  entry(
    'redPacketBtn',
    'ui/main/btn_gift',
    caption('lb_pvp1', '争霸红包', 22),
    outlined('lb_redPackets', '', { ...smaller, at: [-45, -2] }),
    outlined('lb_redPacketTime', '', { ...smaller, at: [-45, -24] }),
  ),
);
