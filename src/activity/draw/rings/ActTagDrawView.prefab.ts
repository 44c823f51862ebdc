import { ResPath } from '../../../core/res/ResPath';
import { Graphics } from '../../../engine/components/Graphics';
import { Mask } from '../../../engine/components/Mask';
import { comp, node, ref } from '../../../engine/prefab';
import { costButton, iconButton } from '../../../ui/prefabs/buttons';
import { checkBox } from '../../../ui/prefabs/checkBox';
import { GOLD, PALE } from '../../../ui/prefabs/colors';
import { panel } from '../../../ui/prefabs/frames';
import { fill } from '../../../ui/prefabs/layouts';
import { layoutList } from '../../../ui/prefabs/lists';
import { plate, sprite } from '../../../ui/prefabs/pictures';
import { left, outlined, right } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { SegmentProgressBar } from '../../../ui/widgets/SegmentProgressBar';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { actPage } from '../../view/actPage';
import { drawGoal } from '../bingo/drawGoal';
import { TagDrawSlotItem } from './TagDrawSlotItem';
import { TagDrawWheel } from './TagDrawWheel';

const WIDTH = 680;
const FIELD = [WIDTH, 610] as const;
const RADIUS = 280;
const BAR = 560;

/** Counter-clockwise, the first one on top. */
const slot = (_: unknown, i: number) => {
  const name = `slot${i + 1}`;
  const angle = Math.PI / 2 + (i * Math.PI) / 5;
  return node(
    name,
    { at: [Math.cos(angle) * 208, Math.sin(angle) * 208], size: [96, 100] },
    comp(TagDrawSlotItem, {
      icon: ref(`${name}Icon`, GameSprite),
      num: ref(`${name}Num`, GameLabel),
      tagGround: ref(`${name}Tag`),
      tagLb: ref(`${name}TagLb`, GameLabel),
    }),
    sprite(`${name}Icon`, { size: [76, 76] }),
    outlined(`${name}Num`, '', { at: [0, -38], fontSize: 22 }),
    node(
      `${name}Tag`,
      { at: [0, 42], size: [72, 28], active: false },
      plate('ui/common/shade'),
      outlined(`${name}TagLb`, '', { fontSize: 20 }),
    ),
  );
};

const light = (name: string, path: string, scale: number) =>
  node(name, { scale, active: false }, comp(SpinePlayer, { source: ResPath.effectPath(path) }));

const shown = (source: string) => comp(GameSprite, { source, sizeMode: 'custom' });
const flare = ResPath.commonPath('flare_gold');

export default actPage(
  'ActTagDrawView',
  'festival_wheel',
  node(
    'notes',
    { size: [WIDTH, 40] },
    fill({ top: 170 }),
    outlined('limitTip', '', { at: [316, 0], fontSize: 24, color: GOLD, ...right }),
  ),
  panel(
    'progress',
    { size: [WIDTH, 118] },
    fill({ top: 236 }),
    node(
      'progressBar',
      { at: [-316, -38], size: [BAR, 24], anchor: [0, 0.5] },
      plate('ui/common/bar_bg'),
      comp(SegmentProgressBar, { bar: ref('progressFill'), length: BAR - 8 }),
      node('progressFill', { at: [4, 0], size: [0, 16], anchor: [0, 0.5] }, plate('ui/common/bar_green')),
    ),
    layoutList('goals', { at: [-316, 12], anchor: [0, 0.5] }, { type: 'horizontal' }, drawGoal),
  ),
  node(
    'field',
    { size: FIELD },
    fill({ top: 358, bottom: 110 }),
    comp(Mask),
    node('scene', { size: [720, 1280] }, shown(ResPath.uiPath('bg/bg_lantern_fair'))),
    node('wheelFlare', { size: [760, 760] }, shown(flare)),
    node(
      'wheel',
      comp(Graphics),
      comp(TagDrawWheel, { ground: ref('wheel', Graphics), slots: ref('slots'), radius: RADIUS }),
      node('slots', ...Array.from({ length: 10 }, slot)),
    ),
    node('bigFlare', { size: [250, 250] }, shown(flare)),
    node('arrow', { at: [0, 136], size: [48, 48] }, shown(ResPath.commonPath('arrow_up'))),
    light('bigShine', 'renewal_shine_gold', 1.4),
    sprite('bigIcon', { size: [96, 96], scale: 1.2 }),
    outlined('bigNum', '', { at: [0, -50], fontSize: 24 }),
    outlined('bigTip', '', { at: [0, -84], fontSize: 20, color: GOLD }),
    light('bigBurst', 'reward_burst_gold', 1.2),
    outlined('total', '', { at: [-326, 280], fontSize: 24, ...left }),
    iconButton('helpBtn', 'ui/common/btn_help', { at: [300, 268] }),
    checkBox('skip', '跳过动画', { at: [252, -278], color: PALE }),
  ),
  node(
    'controls',
    { size: [WIDTH, 104] },
    fill({ bottom: 2 }),
    costButton('onceBtn', '抽取1次', { at: [-150, 0], size: [250, 96], fontSize: 28 }),
    costButton('tenBtn', '抽取10次', { at: [150, 0], size: [250, 96], fontSize: 28, color: 'purple' }),
  ),
);
