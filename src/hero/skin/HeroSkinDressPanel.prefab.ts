import { node } from '../../engine/prefab';
import { costButton, iconButton } from '../../ui/prefabs/buttons';
import { titleBar } from '../../ui/prefabs/frames';
import { plate } from '../../ui/prefabs/pictures';
import { PANEL } from '../growth/growthPrefabs';
import { hint, lookDetails, lookList, lookStage } from './lookPrefabs';

const [WIDTH, HEIGHT] = PANEL;
/** Of the hero above the panel, in a window of its own. */
const STAGE = 420;
const window = [WIDTH + 24, HEIGHT + STAGE] as const;

export default node(
  'HeroSkinDressPanel',
  { size: PANEL },
  node(
    'window',
    { at: [0, STAGE / 2], size: window },
    plate('ui/common/popup'),
    titleBar('皮 肤', { at: [0, window[1] / 2 - 4] }),
    lookStage({ at: [0, window[1] / 2 - STAGE + 30] }),
    iconButton('closeBtn', 'ui/common/btn_close', { at: [window[0] / 2 - 30, window[1] / 2 - 24] }),
  ),
  lookList({ at: [0, 120] }),
  lookDetails({ at: [0, -40] }),
  costButton('actionBtn', '', { at: [0, -168], size: [240, 92], fontSize: 28 }),
  hint('暂时无法激活', { at: [0, -168] }),
);
