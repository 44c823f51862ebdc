import { node } from '../../engine/prefab';
import { MUTED } from '../../ui/prefabs/colors';
import { fill } from '../../ui/prefabs/layouts';
import { plate } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';

export default node(
  'FastPushView',
  { size: [720, 1280] },
  fill(),
  node('veil', { size: [720, 1280] }, plate('ui/common/veil'), fill()),
  outlined('progress', '', { at: [0, 20], size: [640, 60], fontSize: 36 }),
  text('hint', '点击屏幕返回', { at: [0, -50], fontSize: 24, color: MUTED }),
);
