/*
 * Lays out a hero's window: a stage with the hero above, a panel that hosts the current tab's
 * view, and a foot with the back button and the tabs. Positions are measured from the bottom edge,
 * and what stands above the panel is offset from `TOP`, so it moves along when the panel's height
 * changes.
 */
import { Layout } from '../../engine/components/Layout';
import { comp, node } from '../../engine/prefab';
import { iconButton, sideButton } from '../../ui/prefabs/buttons';
import { titleBar } from '../../ui/prefabs/frames';
import { fill } from '../../ui/prefabs/layouts';
import { plate } from '../../ui/prefabs/pictures';
import { tabBar } from '../../ui/prefabs/tabs';
import { SubViewHost } from '../../ui/view/SubViewHost';
import { PANEL } from '../growth/growthPrefabs';
import { heroStage } from './heroStagePrefab';

/**
 * The same size the growth panels use, so a hosted view fills the host exactly.
 */
const [WIDTH, HEIGHT] = PANEL;
/** Above the tabs and the button that closes the window. */
const BOTTOM = 116;
/**
 * The upper edge of the panel. With a height of 600 it would be 716; the frame, 12 larger on each
 * side, would then reach from 104 to 728.
 */
const TOP = BOTTOM + HEIGHT;

export default node(
  'HeroDetailView',
  { size: [720, 1280] },
  fill(),
  node('floor', { size: [720, 1280], color: '#241712' }, fill(), plate('ui/common/white')),
  heroStage('stage', TOP + 132),
  node(
    'arrows',
    { size: [720, 0] },
    fill({ bottom: TOP + 320 }),
    iconButton('prevBtn', 'ui/common/arrow_left', { at: [-320, 0], scale: 1.3 }),
    iconButton('nextBtn', 'ui/common/arrow_right', { at: [320, 0], scale: 1.3 }),
  ),
  node(
    'buttons',
    { size: [88, 0], anchor: [0.5, 0] },
    fill({ right: 12, bottom: TOP + 32 }),
    comp(Layout, { type: 'vertical', resizeMode: 'container', spacingY: 8, directionY: 'up' }),
    sideButton('attr', '属性', 'icon/scroll'),
    sideButton('talent', '铸魂', 'icon/soul'),
    sideButton('rune', '符文', 'icon/rune'),
  ),
  node(
    'panelBox',
    { size: [WIDTH + 24, HEIGHT + 24] },
    fill({ bottom: BOTTOM - 12 }),
    plate('ui/common/window'),
    titleBar('', { at: [0, HEIGHT / 2 + 10], scale: 0.8 }),
    node('host', { size: PANEL }, comp(SubViewHost)),
  ),
  node(
    'foot',
    { size: [720, 100] },
    fill({ bottom: 8 }),
    iconButton('closeBtn', 'ui/common/btn_back', { at: [-300, 0] }),
    tabBar('tabbar', { at: [52, 0], tab: [142, 84] }),
  ),
);
