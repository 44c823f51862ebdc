import { node } from '../../engine/prefab';
import { button } from '../../ui/prefabs/buttons';
import { fill } from '../../ui/prefabs/layouts';
import { plate } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';

export default node(
  'RecordBarView',
  { size: [720, 1280], touchThrough: true },
  fill(),
  node(
    'bar',
    { at: [0, 640], size: [720, 140], anchor: [0.5, 1] },
    fill({ left: 0, right: 0, top: 0 }),
    plate('ui/common/panel'),
    node(
      'content',
      { size: [720, 140] },
      fill({ bottom: 0 }),
      outlined('hint', '录屏中...', { at: [-160, 0], fontSize: 30 }),
      button('stopBtn', '停止录制', { at: [220, 0], color: 'red' }),
    ),
  ),
);
