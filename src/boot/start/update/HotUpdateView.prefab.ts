import { node } from '../../../engine/prefab';
import { progressBar } from '../../../ui/prefabs/bars';
import { button } from '../../../ui/prefabs/buttons';
import { background } from '../../../ui/prefabs/frames';
import { fill } from '../../../ui/prefabs/layouts';
import { picture } from '../../../ui/prefabs/pictures';
import { outlined } from '../../../ui/prefabs/texts';

export default node(
  'HotUpdateView',
  { size: [720, 1280] },
  fill(),
  background('ui/bg/login_bg'),
  node('sp_logo', { at: [0, 360] }, picture('ui/common/logo')),
  node('badge1', { at: [300, 580], size: [72, 72] }, picture('ui/main/btn_crown')),
  node('badge2', { at: [220, 580], size: [72, 72] }, picture('ui/main/btn_shield')),
  node('badge3', { at: [140, 580], size: [72, 72] }, picture('ui/main/btn_scroll')),
  outlined('tip', '', { at: [0, -360], size: [640, 40], fontSize: 26 }),
  progressBar('bar', { at: [0, -410], size: [560, 26] }),
  outlined('percent', '', { at: [-280, -448], anchor: [0, 0.5], fontSize: 22 }),
  outlined('size', '', { at: [280, -448], anchor: [1, 0.5], fontSize: 22 }),
  button('retryBtn', '重试', { at: [0, -500], size: [180, 64], color: 'blue' }),
  button('ageBtn', '适龄提示', { at: [-270, -580], size: [140, 52], fontSize: 22, color: 'grey' }),
  outlined('version', '', { at: [340, -600], anchor: [1, 0.5], fontSize: 20 }),
);
