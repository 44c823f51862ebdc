import { podiumPlace } from '../../arena/rank/seatPrefabs';
import { Mask } from '../../engine/components/Mask';
import { ScrollView } from '../../engine/components/ScrollView';
import { comp, node, ref } from '../../engine/prefab';
import { titleBadge } from '../../player/title/titleBadge';
import { iconButton } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { background, titleBar } from '../../ui/prefabs/frames';
import { fill } from '../../ui/prefabs/layouts';
import { tabBar } from '../../ui/prefabs/tabs';
import { outlined } from '../../ui/prefabs/texts';

/** The menu bar lies below it. */
const MENU = 130;
/** Two of them side by side. */
const TAB = [206, 64] as const;
const TABS = [416, 64] as const;

const seat = (rank: number, caption: string, at: [number, number], scale = 1) =>
  node(
    `place${rank}`,
    { at, scale },
    outlined(`caption${rank}`, caption, { at: [0, 268], fontSize: 30, color: GOLD }),
    titleBadge(`title${rank}`, { at: [0, 216], scale: 0.6 }),
    podiumPlace(`seat${rank}`, { canBeLiked: true }),
  );

export default node(
  'HighPVPSeasonView',
  { size: [720, 1280] },
  fill(),
  background('ui/bg/bg_autumn_heaven'),
  node('top', { size: [720, 90] }, fill({ top: 18 }), titleBar('历届冠军')),
  seat(2, '亚军', [-220, -190]),
  seat(3, '季军', [220, -190]),
  seat(1, '总冠军', [0, 30], 1.3),
  node(
    'bottom',
    { size: [720, 90] },
    fill({ bottom: MENU }),
    iconButton('closeBtn', 'ui/common/btn_back', { at: [-300, 0] }),
    node(
      'seasons',
      { at: [30, 0], size: TABS },
      comp(ScrollView, { content: ref('tabBar'), vertical: false }),
      node(
        'view',
        { size: TABS },
        comp(Mask),
        tabBar('tabBar', { at: [-TABS[0] / 2, 0], anchor: [0, 0.5], tab: TAB, fontSize: 26 }),
      ),
    ),
    node(
      'arrows',
      iconButton('lastBtn', 'ui/common/arrow_left', { at: [-216, 0], scale: 1.3 }),
      iconButton('nextBtn', 'ui/common/arrow_right', { at: [276, 0], scale: 1.3 }),
    ),
  ),
);
