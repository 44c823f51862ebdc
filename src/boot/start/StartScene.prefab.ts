import { Color } from '../../engine/Color';
import { Label } from '../../engine/components/Label';
import { LabelOutline } from '../../engine/components/LabelOutline';
import { comp, type NodeProps, node, ref } from '../../engine/prefab';
import { fill } from '../../ui/prefabs/layouts';
import { picture } from '../../ui/prefabs/pictures';
import { Backdrop } from '../../ui/widgets/Backdrop';
import { loading } from './loading';
import { wx } from './wx';

// Only what the engine has: the game's own code is not there yet.

const screen: NodeProps = { size: [720, 1280] };

const text = (name: string, string: string, at: [x: number, y: number]) =>
  node(
    name,
    { at, color: '#f6e7c8' },
    comp(Label, { string, fontSize: 26, horizontalAlign: 'center' }),
    comp(LabelOutline, { color: Color.fromHex('#2b1a10'), width: 2 }),
  );

export default node(
  'StartScene',
  screen,
  fill(),
  node(
    'start',
    screen,
    fill(),
    comp(wx, { labTips: ref('tips', Label), rootView: ref('rootView') }),
    node('background', screen, picture('ui/bg/login_bg'), fill({ centerX: 0, centerY: 0 }), comp(Backdrop)),
    node('logo', { at: [0, 360] }, picture('ui/common/logo')),
    text('tips', '正在加载...', [0, -410]),
  ),
  // On a wide screen the game keeps its width, and stands in the middle.
  node('rootView', screen, fill({ centerX: 0, top: 0, bottom: 0 })),
  node(
    'loading',
    screen,
    fill(),
    comp(loading, { ndLoading: ref('spinner'), labTips: ref('loadingTips', Label) }),
    node('spinner', { active: false }, picture('ui/main/btn_sun')),
    text('loadingTips', '', [0, -90]),
  ),
);
