import { SCROLL_WAY } from '../../battle/clips/AppearClip';
import { BuffTextLayer } from '../../battle/view/hud/BuffTextLayer';
import { CombatTextLayer } from '../../battle/view/hud/CombatTextLayer';
import { DropCoinsLayer } from '../../battle/view/hud/DropCoinsLayer';
import { StageTouchInput } from '../../battle/view/hud/StageTouchInput';
import { ActionPlayerComponent } from '../../battle/view/scene/ActionPlayerComponent';
import { BattleLayerComponent } from '../../battle/view/scene/BattleLayerComponent';
import { BattlePlayerComponent } from '../../battle/view/scene/BattlePlayerComponent';
import { BattleWorldRunner } from '../../battle/view/scene/BattleWorldRunner';
import { BattleFxLayerComponent } from '../../battle/view/stage/BattleFxLayerComponent';
import { BattleStage } from '../../battle/view/stage/BattleStage';
import { ShakeComponent } from '../../battle/view/stage/ShakeComponent';
import { Prefab } from '../../engine/assets/Prefab';
import { asset, comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { fill } from '../../ui/prefabs/layouts';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { ScaleButton } from '../../ui/widgets/ScaleButton';

/** The fighters stand between the buttons above and below. */
const RAISED = 110;

/** The picture of endless battles, which fills a screen. The ground is one of the 'bg_…_meadow'. */
export function endlessField(name: string, groundPath: string): PrefabNode {
  // Higher than any screen, and wide enough for the way that it scrolls.
  const ground = (part: string, props: NodeProps = {}) => node(part, { scale: 1.36, ...props }, picture(groundPath));
  return node(
    name,
    { size: [720, 1280] },
    fill(),
    comp(BattleLayerComponent, {
      background: ref('background'),
      blackBg: ref('blackBg'),
      unitLayer: ref('units'),
      infoLayer: ref('infos'),
      heroPrefab: asset(Prefab, 'BattleHero'),
      torchPrefab: asset(Prefab, 'BattleFigure'),
    }),
    comp(BattleFxLayerComponent, { bgLayer: ref('effectsBelow'), topLayer: ref('effects'), msgLayer: ref('messages') }),
    node(
      'camera',
      comp(ShakeComponent),
      node('background', ground('ground'), ground('next', { at: [SCROLL_WAY, 0], active: false })),
      node('blackBg', { size: [1600, 2400], opacity: 0, color: '#000000' }, plate('ui/common/white')),
      node(
        'field',
        { at: [0, RAISED] },
        node('touch', { size: [720, 900] }, comp(ScaleButton), comp(StageTouchInput, { hud: ref(name) })),
        node('effectsBelow'),
        node('units'),
        node('effects'),
        node('infos'),
        node('messages'),
        node(
          'texts',
          comp(BuffTextLayer, {
            hud: ref(name),
            container: ref('texts'),
            textPrefab: asset(Prefab, 'BuffText'),
          }),
          comp(CombatTextLayer, {
            hud: ref(name),
            container: ref('texts'),
            textPrefab: asset(Prefab, 'CombatText'),
          }),
        ),
        node(
          'coins',
          comp(DropCoinsLayer, { hud: ref(name), container: ref('coins'), template: ref('coin') }),
          sprite('coin', { active: false, size: [34, 34] }),
        ),
      ),
    ),
    node(
      'main',
      comp(BattleStage, { hudNode: ref(name), camera: ref('camera', ShakeComponent) }),
      comp(ActionPlayerComponent, { stageNode: ref('main') }),
      comp(BattleWorldRunner),
      comp(BattlePlayerComponent, {
        stage: ref('main', BattleStage),
        actionPlayer: ref('main', ActionPlayerComponent),
        runner: ref('main', BattleWorldRunner),
      }),
    ),
  );
}
