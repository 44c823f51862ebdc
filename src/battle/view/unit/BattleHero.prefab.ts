import { Prefab } from '../../../engine/assets/Prefab';
import { asset, comp, node, ref } from '../../../engine/prefab';
import { SpineModelComponent } from '../../../ui/common/model/SpineModelComponent';
import { plate } from '../../../ui/prefabs/pictures';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { UnitBuffFx } from './buffs/UnitBuffFx';
import { HeroUnitView } from './HeroUnitView';

/** It stands on its place. */
export default node(
  'BattleHero',
  comp(HeroUnitView, {
    model: ref('model', SpineModelComponent),
    barPrefab: asset(Prefab, 'BattleHeadBar'),
    buffFx: ref('BattleHero', UnitBuffFx),
    appearFront: ref('appearFront', SpinePlayer),
    appearBack: ref('appearBack', SpinePlayer),
  }),
  comp(UnitBuffFx, {
    modelNode: ref('model'),
    bodyNode: ref('body'),
    groundNode: ref('feet'),
    topNode: ref('top'),
  }),
  node('shadow', { size: [120, 34], opacity: 120 }, plate('ui/common/shadow')),
  node('appearBack', comp(SpinePlayer, { loop: false })),
  node('model', comp(SpineModelComponent)),
  node('appearFront', { at: [0, 60] }, comp(SpinePlayer, { loop: false })),
  node('feet'),
  node('body'),
  node('top'),
);
