import { node } from '../../../engine/prefab';
import { iconButton } from '../../../ui/prefabs/buttons';
import { fill } from '../../../ui/prefabs/layouts';
import { actPage, BANNER_SIZE } from '../../view/actPage';
import { passTrack } from './passTrack';

const track = passTrack({ size: [680, 836] });
track.components.push(fill({ top: 240, bottom: 0 }));

export default actPage(
  'ActPassView',
  'pass',
  node(
    'aside',
    { size: BANNER_SIZE },
    fill({ top: 10 }),
    iconButton('helpBtn', 'ui/common/btn_help', { at: [300, 70] }),
  ),
  track,
);
