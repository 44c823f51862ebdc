/*
 * Builds the node tree for a unit that consists only of a shadow and an animated model, with
 * ModelUnitView on the root driving the model.
 */
import { comp, node, ref } from '../../../engine/prefab';
import { SpineModelComponent } from '../../../ui/common/model/SpineModelComponent';
import { plate } from '../../../ui/prefabs/pictures';
import { ModelUnitView } from './ModelUnitView';

export default node(
  'BattleCompanion',
  comp(ModelUnitView, { model: ref('model', SpineModelComponent) }),
  node('shadow', { size: [90, 26], opacity: 120 }, plate('ui/common/shadow')),
  node('model', comp(SpineModelComponent)),
);
