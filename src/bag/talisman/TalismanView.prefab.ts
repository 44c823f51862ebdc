import { ResPath } from '../../core/res/ResPath';
import { InputBlocker } from '../../engine/components/InputBlocker';
import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { button, iconButton } from '../../ui/prefabs/buttons';
import { checkBox } from '../../ui/prefabs/checkBox';
import { PALE } from '../../ui/prefabs/colors';
import { background, titleBar } from '../../ui/prefabs/frames';
import { fill } from '../../ui/prefabs/layouts';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ImageRichText } from '../../ui/widgets/ImageRichText';
import { ProgressBarEx } from '../../ui/widgets/ProgressBarEx';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { TalismanSlotCell } from './TalismanSlotCell';

/** In an arc below the gate. */
const places = [
  [-284, 34],
  [-141, -13],
  [0, -34],
  [141, -13],
  [284, 34],
] as const;

const slot = ([x, y]: (typeof places)[number], i: number): PrefabNode =>
  node(
    `slot${i}`,
    { at: [x, y], size: [124, 140] },
    comp(ScaleButton),
    comp(TalismanSlotCell, {
      picture: ref(`slotPicture${i}`, GameSprite),
      countLabel: ref(`slotCount${i}`, GameLabel),
      button: ref(`slot${i}`, ScaleButton),
      dim: ref(`slotDim${i}`),
      glow: ref(`slotGlow${i}`, SpinePlayer),
    }),
    node(
      `slotGlow${i}`,
      { active: false },
      comp(SpinePlayer, { source: ResPath.effectPath('halo_gold') }),
      node(`slotChosen${i}`, { size: [126, 126] }, plate('ui/common/chosen')),
    ),
    node(`slotPlate${i}`, { size: [112, 112] }, plate('ui/common/cell_empty')),
    sprite(`slotPicture${i}`, { size: [88, 88] }),
    node(`slotDim${i}`, { size: [110, 110] }, plate('ui/common/shade')),
    outlined(`slotCount${i}`, '', { at: [48, -42], anchor: [1, 0.5], fontSize: 24 }),
  );

const milestone = node(
  'milestone',
  { at: [0, 486], size: [720, 120] },
  node('pointsPlate', { at: [0, 0], size: [690, 112] }, plate('ui/common/shade')),
  node(
    'pointsBar',
    { at: [-30, 14], size: [360, 34] },
    plate('ui/common/bar_bg'),
    comp(ProgressBarEx, { bar: ref('pointsFill'), length: 352, label: ref('pointsText', GameLabel) }),
    node('pointsFill', { at: [-176, 0], size: [0, 26], anchor: [0, 0.5] }, plate('ui/common/bar_yellow')),
    outlined('pointsText', '', { fontSize: 22 }),
  ),
  node(
    'absorbSpine',
    { at: [-245, 0], scale: 0.7 },
    comp(SpinePlayer, { source: ResPath.effectPath('talisman_burst') }),
  ),
  node('pointsIcon', { at: [-245, 0] }, picture('icon/talisman_point')),
  node('needText', { at: [-30, -26], color: PALE }, comp(ImageRichText, { fontSize: 22 })),
  node(
    'readyEffect',
    { at: [262, 0], scale: 0.9 },
    comp(SpinePlayer, { source: ResPath.effectPath('halo_gold'), defaultAction: 'idle2' }),
  ),
  node(
    'claimBox',
    { at: [262, 0], size: [110, 110] },
    node(
      'claimButton',
      { size: [100, 100] },
      comp(GameSprite, { source: ResPath.commonPath('quality_5'), type: 'sliced', sizeMode: 'custom' }),
      comp(ColorBtn),
      sprite('icon', { size: [78, 78] }),
    ),
    node('fire', { at: [0, -44] }, outlined('claimText', '可领取', { fontSize: 22, color: '#9dff6a' })),
  ),
);

export default node(
  'TalismanView',
  { size: [720, 1280] },
  fill(),
  background('ui/bg/bg_cave_talisman'),
  titleBar('符咒', { at: [0, 590] }),
  iconButton('helpButton', 'ui/common/btn_help', { at: [316, 590] }),
  milestone,
  node('sp_gate', { at: [0, 60], scale: 0.95 }, comp(SpinePlayer, { source: ResPath.spinePath('talisman_gate') })),
  node('gateButton', { at: [0, 60], size: [330, 330] }, comp(ScaleButton)),
  node('orbLayer'),
  node('slotList', { at: [0, -240] }, ...places.map(slot)),
  outlined('nameLabel', '', { at: [0, -362], fontSize: 30 }),
  node('desc_lb', { at: [0, -402], color: PALE }, comp(ImageRichText, { fontSize: 22 })),
  button('openButton', '', { at: [0, -464], size: [280, 76], color: 'green' }),
  checkBox('skipToggle', '跳过动画', { at: [260, -464] }),
  node('blocker', { size: [720, 1280], active: false }, fill(), comp(InputBlocker)),
);
