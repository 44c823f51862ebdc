import { Label } from '../../engine/components/Label';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { iconButton, sideButton } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { fill } from '../../ui/prefabs/layouts';
import { picture, plate } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { DropHeap } from './DropHeap';

const screen: NodeProps = { size: [720, 1280] };

const heap = (name: string, icon: string, x: number): PrefabNode =>
  node(
    name,
    { at: [x, 0], size: [92, 96], active: false },
    comp(ScaleButton),
    comp(DropHeap, { label: ref(`${name}Count`, Label), sky: ref('sky') }),
    node(`${name}Icon`, { at: [0, 10], scale: 0.85 }, picture(icon)),
    outlined(`${name}Count`, '', { at: [0, -34], fontSize: 24 }),
  );

export default node(
  'CanyonWaveView',
  screen,
  fill(),
  node('battle', screen, fill()),
  node(
    'top',
    { size: [300, 76] },
    fill({ top: 18 }),
    plate('ui/common/title_bar'),
    outlined('wave', '', { at: [0, 4], fontSize: 36, color: GOLD }),
  ),
  // beside the player's own figure
  node(
    'heaps',
    { size: [720, 96] },
    fill({ bottom: 166 }),
    heap('dropBtn', 'ui/task/treasure_chest', 180),
    heap('extBtn', 'icon/gift_pink', 70),
    heap('sq_btn', 'icon/sword_blue', -40),
  ),
  node(
    'bottom',
    { size: [720, 150] },
    fill({ bottom: 12 }),
    node('ground', { size: [700, 130] }, plate('ui/common/shade')),
    iconButton('closeBtn', 'ui/common/btn_back', { at: [-290, 0] }),
    sideButton('team', '布阵', 'ui/main/btn_team', { at: [-90, 0] }),
    sideButton('talent', '天赋', 'icon/book_purple', { at: [90, 0] }),
    { ...sideButton('pet', '灵将', 'ui/main/btn_hero', { at: [270, 0] }), name: 'pet_btn' },
  ),
  node('sky', screen, fill()),
);
