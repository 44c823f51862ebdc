import { DropCoinsLayer } from '../../battle/view/hud/DropCoinsLayer';
import { StageTouchInput } from '../../battle/view/hud/StageTouchInput';
import { BattleWorldRunner } from '../../battle/view/scene/BattleWorldRunner';
import { director, fighters, layers, scenery } from '../../battle/view/scene/scenePrefabs';
import { ShakeComponent } from '../../battle/view/stage/ShakeComponent';
import { Prefab } from '../../engine/assets/Prefab';
import { asset, comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { fill } from '../../ui/prefabs/layouts';
import { sprite } from '../../ui/prefabs/pictures';
import { ScaleButton } from '../../ui/widgets/ScaleButton';

/** The fighters stand between the buttons above and below. */
const RAISED = 110;
/** Higher than any screen. */
export const GROUND_HEIGHT = 1740;
/** Of the adventure. */
export const HOME_GROUND = 'hangup/bg_spring_meadow';

/** The picture of endless battles, which fills a screen. The ground is one of the 'bg_…_meadow'. */
export const endlessField = (name: string, groundPath: string): PrefabNode =>
  node(
    name,
    { size: [720, 1280] },
    fill(),
    ...layers({ torchPrefab: asset(Prefab, 'BattleFigure') }),
    node(
      'camera',
      comp(ShakeComponent),
      ...scenery(groundPath, GROUND_HEIGHT),
      node(
        'field',
        { at: [0, RAISED] },
        node('touch', { size: [720, 900] }, comp(ScaleButton), comp(StageTouchInput, { hud: ref(name) })),
        ...fighters(name),
        node(
          'coins',
          comp(DropCoinsLayer, { hud: ref(name), container: ref('coins'), template: ref('coin') }),
          sprite('coin', { active: false, size: [34, 34] }),
        ),
      ),
    ),
    director(name, { runner: ref('main', BattleWorldRunner) }, comp(BattleWorldRunner)),
  );
