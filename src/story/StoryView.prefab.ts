import { ActionPlayerComponent } from '../battle/view/scene/ActionPlayerComponent';
import { ShakeComponent } from '../battle/view/stage/ShakeComponent';
import { comp, type NodeProps, node, ref } from '../engine/prefab';
import { GOLD, PALE } from '../ui/prefabs/colors';
import { fill } from '../ui/prefabs/layouts';
import { picture, plate, sprite } from '../ui/prefabs/pictures';
import { left, outlined, text } from '../ui/prefabs/texts';
import { FadeTransition } from '../ui/view/transitions/FadeTransition';
import { GameLabel } from '../ui/widgets/GameLabel';
import { GameSprite } from '../ui/widgets/GameSprite';
import { ScaleButton } from '../ui/widgets/ScaleButton';
import { StoryDialogueView } from './StoryDialogueView';
import { StoryHud } from './StoryHud';
import { StoryRunner } from './StoryRunner';
import { StoryStage } from './StoryStage';

const screen: NodeProps = { size: [720, 1280] };
/** Also behind a notch. */
const wholeScreen = fill({ left: 0, right: 0, top: -120, bottom: 0 });

const PANEL = 260;
/** The panel's upper edge when it is up. */
const TOP = PANEL + 30;

/** As in a film. */
const bar = (name: string, height: number, edges: Parameters<typeof fill>[0]) =>
  node(name, { size: [720, height], color: '#000000' }, plate('ui/common/white'), fill(edges));

const corner = (name: string, label: string, string: string, x: number) =>
  node(
    name,
    { at: [x, 0], size: [116, 52] },
    plate('ui/common/shade'),
    comp(ScaleButton),
    outlined(label, string, { size: [100, 36], fontSize: 22, color: PALE }),
  );

const nameplate = (name: string, x: number) =>
  node(
    `${name}Plate`,
    { at: [x, TOP], size: [240, 62], active: false },
    plate('ui/common/title_bar'),
    outlined(name, '', { at: [0, 3], size: [170, 40], fontSize: 28, color: GOLD }),
  );

/** From the lower edge of the screen. */
const floor = node(
  'floor',
  fill({ centerX: 0, bottom: 0 }),
  node('portraits', { at: [0, TOP - 220] }),
  node('bg', { size: [700, PANEL], anchor: [0.5, 1] }, plate('ui/common/panel')),
  node(
    'lb_node',
    { active: false },
    text('line', '', {
      ...left,
      at: [-312, TOP - 48],
      size: [624, 180],
      anchor: [0, 1],
      fontSize: 30,
      lineHeight: 46,
      verticalAlign: 'top',
    }),
    node('next', { at: [306, TOP - PANEL + 36], size: [36, 36], angle: -90 }, picture('ui/common/arrow')),
    nameplate('leftName', -210),
    nameplate('rightName', 210),
  ),
);

export default node(
  'StoryView',
  screen,
  fill(),
  comp(StoryHud, {
    masks: [ref('scene'), ref('edges')],
    scenery: ref('scenery', GameSprite),
    dialogue: ref('dialogue', StoryDialogueView),
  }),
  comp(FadeTransition, { playOpen: false, closeDuration: 0.5 }),
  node(
    'scene',
    { ...screen, opacity: 0, color: '#000000' },
    plate('ui/common/white'),
    wholeScreen,
    node('camera', comp(ShakeComponent), sprite('scenery', { size: [980, 1742], opacity: 0 })),
  ),
  node(
    'edges',
    { ...screen, opacity: 0 },
    wholeScreen,
    bar('above', 220, { left: 0, right: 0, top: 0 }),
    bar('below', 150, { left: 0, right: 0, bottom: 0 }),
  ),
  node(
    'dialogue',
    { ...screen, active: false },
    fill(),
    comp(StoryDialogueView, {
      bg: ref('bg'),
      texts: ref('lb_node'),
      leftName: ref('leftName', GameLabel),
      rightName: ref('rightName', GameLabel),
      text: ref('line', GameLabel),
      nextSign: ref('next'),
      portraitLayer: ref('portraits'),
      masker: ref('masker', FadeTransition),
    }),
    node(
      'masker',
      { ...screen, opacity: 0, color: '#000000' },
      plate('ui/common/white'),
      wholeScreen,
      comp(FadeTransition, { toAlpha: 0.2 }),
    ),
    floor,
  ),
  node(
    'corner',
    { size: [260, 52] },
    fill({ top: 24, right: 16 }),
    corner('btn_speed', 'lb_speed', '1倍速', -66),
    corner('btn_skip', 'lb_skip', '跳过', 66),
  ),
  node(
    'main',
    comp(StoryStage, { hud: ref('StoryView', StoryHud), camera: ref('camera', ShakeComponent) }),
    comp(ActionPlayerComponent, { stageNode: ref('main') }),
    comp(StoryRunner, {
      actionPlayer: ref('main', ActionPlayerComponent),
      stage: ref('main', StoryStage),
    }),
  ),
);
