import { EditBox } from '../../engine/components/EditBox';
import { Label } from '../../engine/components/Label';
import { Slider } from '../../engine/components/Slider';
import { Toggle } from '../../engine/components/Toggle';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { checkBox } from '../../ui/prefabs/checkBox';
import { inputBox } from '../../ui/prefabs/inputBox';
import { fill } from '../../ui/prefabs/layouts';
import { picture, plate } from '../../ui/prefabs/pictures';
import { left, outlined } from '../../ui/prefabs/texts';
import { ActionPlayerComponent } from '../view/scene/ActionPlayerComponent';
import battleLayer from '../view/scene/BattleLayer.prefab';
import { BattleStage } from '../view/stage/BattleStage';

/** The picture of any battle, without its buttons. */
export const trialStage: PrefabNode = {
  ...battleLayer,
  children: battleLayer.children.filter(({ name }) => name !== 'controls'),
};

/** An `EditBox` with its caption on the left. */
export function captionedBox(name: string, caption: string, string: string, width: number, props: NodeProps) {
  return node(
    `${name}Row`,
    props,
    outlined(`${name}Caption`, caption, { at: [0, 0], ...left, fontSize: 24 }),
    inputBox(
      name,
      { at: [64 + width / 2, 0], size: [width, 48] },
      { string },
      { horizontalAlign: 'left', fontSize: 22 },
    ),
  );
}

const SLIDER = 240;

/** At the lower edge: speed, repetition, and further buttons above them. */
export const trialControls = (...parts: PrefabNode[]): PrefabNode =>
  node(
    'trialControls',
    { at: [0, -580], size: [720, 120] },
    fill({ bottom: 0, left: 0, right: 0 }),
    plate('ui/common/panel'),
    captionedBox('speedBox', '速度', '1', 100, { at: [-240, -24] }),
    node(
      'speedSlider',
      { at: [70, -24], size: [SLIDER, 40] },
      comp(Slider, { bar: ref('speedBar'), handle: ref('speedHandle'), progress: 0.5 }),
      node('trough', { size: [SLIDER, 20] }, plate('ui/common/bar_bg')),
      node('speedBar', { at: [-SLIDER / 2, 0], size: [0, 14], anchor: [0, 0.5] }, plate('ui/common/bar_yellow')),
      node('speedHandle', { scale: 0.7 }, picture('ui/common/btn_add')),
    ),
    checkBox('replace', '循环', { at: [275, -24] }),
    ...parts,
  );

/** What went wrong, above the heads of the enemies. */
export const trialLog = (y: number): PrefabNode =>
  outlined('logLabel', '', { at: [0, y], size: [680, 30], fontSize: 22, color: '#ff9a7a' });

/** Of a `TrialScene`, for the nodes above. */
export const trialFields = {
  speedBox: ref('speedBox', EditBox),
  speedSlider: ref('speedSlider', Slider),
  replace: ref('replace', Toggle),
  logLabel: ref('logLabel', Label),
  render: ref('main', BattleStage),
  player: ref('main', ActionPlayerComponent),
};
