import { node } from '../../engine/prefab';
import { fill } from '../../ui/prefabs/layouts';

export default node('IdleWatcherView', { size: [720, 1280], touchThrough: true }, fill());
