import { ResPath } from '../../../core/res/ResPath';
import { comp, node } from '../../../engine/prefab';
import { riseRow } from '../../../ui/common/attr/attrPrefabs';
import { button } from '../../../ui/prefabs/buttons';
import { layoutList } from '../../../ui/prefabs/lists';
import { plate } from '../../../ui/prefabs/pictures';
import { RollNumberLabel } from '../../../ui/widgets/RollNumberLabel';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';

/** Seconds in which the headline comes in. */
const BEFORE_ROLL = 1.4;

const rise = riseRow('row', { size: [520, 56] });
for (const { components } of rise.children) {
  for (const { cls, fields } of components) if (cls === RollNumberLabel) Object.assign(fields, { delay: BEFORE_ROLL });
}

export default node(
  'InsprieSuccessView',
  { size: [720, 800] },
  node('headline', { at: [0, 220] }, comp(SpinePlayer, { source: ResPath.spinePath('inspire_success') })),
  node('panel', { at: [0, -60], size: [580, 240] }, plate('ui/common/panel')),
  layoutList('rows', { at: [0, 35], size: [520, 0], anchor: [0.5, 1] }, { type: 'vertical', spacingY: 6 }, rise),
  button('closeBtn', '确 定', { at: [0, -250], color: 'green' }),
);
