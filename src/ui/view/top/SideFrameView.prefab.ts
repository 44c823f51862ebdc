import { node } from '../../../engine/prefab';
import { fill } from '../../prefabs/layouts';
import { plate } from '../../prefabs/pictures';

const side = (name: string, edge: 'left' | 'right') =>
  node(name, { size: [0, 1280] }, plate('ui/common/panel'), fill({ [edge]: 0, top: 0, bottom: 0 }));

export default node('root', fill({ left: 0, right: 0 }), side('left', 'left'), side('right', 'right'));
