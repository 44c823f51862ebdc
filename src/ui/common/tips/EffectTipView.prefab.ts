import { node } from '../../../engine/prefab';
import { fill } from '../../prefabs/layouts';

export default node('EffectTipView', { size: [720, 1280] }, fill());
