import { node } from '../../engine/prefab';
import { fill } from '../../ui/prefabs/layouts';

export default node('LoginHoldView', { size: [720, 1280] }, fill());
