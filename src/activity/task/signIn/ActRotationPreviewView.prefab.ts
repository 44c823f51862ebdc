import { node } from '../../../engine/prefab';
import { fill } from '../../../ui/prefabs/layouts';
import { framedScene, plate, sprite } from '../../../ui/prefabs/pictures';
import { spine } from '../../../ui/prefabs/spine';
import { outlined } from '../../../ui/prefabs/texts';
import { actPage } from '../../view/actPage';

export default actPage(
  'ActRotationPreviewView',
  'night_rotation',
  node(
    'stage',
    { size: [680, 810] },
    fill({ top: 250, bottom: 12 }),
    node('ground', { size: [680, 810] }, plate('ui/common/panel'), fill()),
    framedScene('scene', 'ui/common/banner_night_stage', { size: [656, 786] }),
    spine('shine', 'gold_light', { at: [0, 40], scale: 2.4 }, 'idle2'),
    sprite('item1', { at: [0, 40], size: [400, 560] }),
    outlined('hint', '本期主打灵将，限时登场', { at: [0, -310], fontSize: 28 }),
  ),
);
