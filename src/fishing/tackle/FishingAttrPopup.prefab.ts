import { node } from '../../engine/prefab';
import { iconButton } from '../../ui/prefabs/buttons';
import { columnPopup } from '../../ui/prefabs/frames';
import { layoutList } from '../../ui/prefabs/lists';
import { fishingAttrRow } from '../fishingPrefabs';

const WIDTH = 584;

export default columnPopup(
  'FishingAttrPopup',
  '总属性',
  { width: 640, spacing: 12 },
  layoutList(
    'attrs',
    { size: [WIDTH, 0] },
    { type: 'grid', spacingX: 12, spacingY: 6 },
    fishingAttrRow('attr', { size: [286, 44] }),
  ),
  node('foot', { size: [WIDTH, 52] }, iconButton('helpBtn', 'ui/common/btn_help', { at: [260, 0] })),
);
