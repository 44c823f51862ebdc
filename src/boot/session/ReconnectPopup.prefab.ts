import { parsePath } from '../../core/res/assetPath';
import { ResPath } from '../../core/res/ResPath';
import { SkeletonData } from '../../engine/assets/SkeletonData';
import { asset, comp, node } from '../../engine/prefab';
import { button } from '../../ui/prefabs/buttons';
import { titleBar } from '../../ui/prefabs/frames';
import { fill } from '../../ui/prefabs/layouts';
import { plate } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';

// All that it shows is loaded with it: when it opens, nothing can be fetched any more.
const { resFolder, resPath } = parsePath(ResPath.spinePath('loading'));
const data = asset(SkeletonData, resPath, resFolder);

export default node(
  'ReconnectPopup',
  { size: [720, 1280] },
  fill(),
  node(
    'tipNode',
    { size: [420, 260] },
    node('loading', { at: [0, -30] }, comp(SpinePlayer, { data, defaultAction: 'a' })),
    node('shade', { at: [0, -90], size: [280, 54] }, plate('ui/common/tip_bg')),
    outlined('lb', '', { at: [0, -90], fontSize: 28 }),
  ),
  node(
    'restartNode',
    { size: [540, 330] },
    plate('ui/common/popup'),
    titleBar('提示', { at: [0, 161] }),
    text('message', '与服务器的连接已断开，请重新登录', { at: [0, 30], size: [440, 100], fontSize: 26 }),
    button('restartBtn', '重新登录', { at: [0, -92] }),
  ),
);
