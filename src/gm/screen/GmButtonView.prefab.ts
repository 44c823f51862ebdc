import { node } from '../../engine/prefab';
import { button } from '../../ui/prefabs/buttons';
import { fill } from '../../ui/prefabs/layouts';

export default node(
  'GmButtonView',
  { size: [720, 1280] },
  fill(),
  node(
    'corner',
    { at: [320, 200], size: [80, 56] },
    fill({ right: 0, centerY: 200 }),
    button('Button', 'GM', { size: [80, 56], opacity: 190, fontSize: 26, color: 'purple' }),
  ),
);
