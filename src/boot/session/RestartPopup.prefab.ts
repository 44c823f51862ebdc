import { node } from '../../engine/prefab';
import { button } from '../../ui/prefabs/buttons';
import { titleBar } from '../../ui/prefabs/frames';
import { plate } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';

export default node(
  'RestartPopup',
  { size: [540, 330] },
  plate('ui/common/popup'),
  titleBar('提示', { at: [0, 161] }),
  text('message', '游戏已更新，请重新启动', { at: [0, 30], size: [440, 100], fontSize: 26 }),
  button('restartBtn', '重新启动', { at: [0, -92] }),
);
