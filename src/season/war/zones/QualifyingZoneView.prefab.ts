import { podiumPlace } from '../../../arena/rank/seatPrefabs';
import { Mask } from '../../../engine/components/Mask';
import { ScrollView } from '../../../engine/components/ScrollView';
import { comp, node, ref } from '../../../engine/prefab';
import { headIcon } from '../../../player/head/HeadIcon.prefab';
import { HeadIconComponent } from '../../../player/head/HeadIconComponent';
import { iconButton } from '../../../ui/prefabs/buttons';
import { GOLD } from '../../../ui/prefabs/colors';
import { background, titleBar } from '../../../ui/prefabs/frames';
import { fill } from '../../../ui/prefabs/layouts';
import { scrollList } from '../../../ui/prefabs/lists';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { tabBar } from '../../../ui/prefabs/tabs';
import { left, outlined, text } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { blockArrestTip } from '../QualifyingEnum';
import { QualifyingZoneRankItem } from './QualifyingZoneRankItem';

const ROW = [660, 108] as const;
/** The menu bar stays below. */
const MENU = 146;
const TABS = 540;

const feet = [
  [0, 30],
  [-220, -20],
  [220, -20],
] as const;

const row = node(
  'row',
  { size: ROW },
  plate('ui/common/row'),
  comp(QualifyingZoneRankItem, {
    rankTxt: ref('rank', GameLabel),
    head: ref('head', HeadIconComponent),
    nameTxt: ref('name', GameLabel),
    tierTxt: ref('tier', GameLabel),
    likeBtn: ref('likeBtn', ScaleButton),
    likeNum: ref('likeNum', GameLabel),
  }),
  outlined('rank', '', { at: [-288, 0], size: [70, 40], fontSize: 28 }),
  headIcon('head', { at: [-200, 0], scale: 0.78 }, { arrestBlocked: true, blockArrestTips: blockArrestTip }),
  text('name', '', { at: [-140, 20], size: [280, 34], fontSize: 26, ...left }),
  text('tier', '', { at: [-140, -20], size: [280, 32], fontSize: 24, color: GOLD, ...left }),
  node(
    'likeBtn',
    { at: [244, 0], size: [140, 64] },
    plate('ui/common/shade'),
    comp(ScaleButton),
    node('thumb', { at: [-36, 0], scale: 0.6 }, picture('ui/common/btn_life')),
    outlined('likeNum', '', { at: [24, 0], size: [70, 34], fontSize: 24 }),
  ),
);

const others = scrollList('others', { size: [ROW[0], 500] }, { type: 'vertical', spacingY: 6 }, row, {
  itemClassName: 'QualifyingZoneRankItem',
});
others.components.push(fill({ top: 626, bottom: MENU + 76, centerX: 0 }));

export default node(
  'QualifyingZoneView',
  { size: [720, 1280] },
  fill(),
  background('ui/bg/bg_moon_arena'),
  node('title', { size: [420, 76] }, fill({ top: 18, centerX: 0 }), titleBar('赛区排行')),
  node(
    'tabs',
    { size: [700, 72] },
    fill({ top: 104, centerX: 0 }),
    iconButton('prevBtn', 'ui/common/arrow_left', { at: [-316, 0] }),
    iconButton('nextBtn', 'ui/common/arrow_right', { at: [316, 0] }),
    node(
      'tabScroll',
      { size: [TABS, 72] },
      comp(ScrollView, { content: ref('tabBar'), vertical: false }),
      node(
        'view',
        { size: [TABS, 72] },
        comp(Mask),
        tabBar('tabBar', { at: [-TABS / 2, 0], anchor: [0, 0.5], tab: [176, 64] }),
      ),
    ),
  ),
  node(
    'podium',
    { size: [720, 440] },
    fill({ top: 184, centerX: 0 }),
    ...feet.map(([x, y], i) => podiumPlace(`place${i + 1}`, { at: [x, y - 30], canBeLiked: true })),
  ),
  others,
  node(
    'foot',
    { size: [720, 72] },
    fill({ bottom: MENU, centerX: 0 }),
    iconButton('closeBtn', 'ui/common/btn_back', { at: [-306, 0] }),
    outlined('thumbsUps', '', { fontSize: 26 }),
  ),
);
