import { comp, node, ref } from '../../engine/prefab';
import { wearerHead } from '../../hero/gear/wearerHeadPrefab';
import { figureStage } from '../../player/summoner/figureStage';
import { costList } from '../../ui/common/cost/costPrefabs';
import starBar from '../../ui/common/item/StarBar.prefab';
import { iconButton } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { titleBar } from '../../ui/prefabs/frames';
import { fill } from '../../ui/prefabs/layouts';
import { scrollList } from '../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { tabBar } from '../../ui/prefabs/tabs';
import { outlined } from '../../ui/prefabs/texts';
import { SubViewHost } from '../../ui/view/SubViewHost';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { bookFigure } from './bookFigurePrefab';
import { PANEL } from './bookPrefabs';
import { CelestialBookListItem } from './CelestialBookListItem';

const [WIDTH, HEIGHT] = PANEL;
/** Above the tabs and the button that closes the window. */
const BOTTOM = 116;
const TOP = BOTTOM + HEIGHT;
const CELL = 104;

const book = node(
  'book',
  { size: [CELL, CELL] },
  comp(CelestialBookListItem, {
    frame: ref('bookFrame', GameSprite),
    picture: ref('bookPicture', GameSprite),
    chosenMark: ref('chosenMark'),
    shownMark: ref('shownMark'),
    redDot: ref('bookDot'),
  }),
  sprite('bookFrame', { size: [CELL - 8, CELL - 8] }),
  sprite('bookPicture', { size: [CELL - 26, CELL - 26] }),
  node('chosenMark', { size: [CELL, CELL] }, plate('ui/common/chosen')),
  node(
    'shownMark',
    { at: [0, 14 - CELL / 2], size: [72, 26] },
    plate('ui/common/shade'),
    outlined('shownText', '展示中', { fontSize: 20, color: '#9dff6a' }),
  ),
  node('bookDot', { at: [CELL / 2 - 14, CELL / 2 - 16] }, picture('ui/common/red_dot')),
);

const reader = wearerHead('reader');
reader.children.push(outlined('readerText', '研习中', { at: [0, -54], fontSize: 22 }));

export default node(
  'CelestialBookView',
  { size: [720, 1280] },
  fill(),
  node('floor', { size: [720, 1280], color: '#241712' }, fill(), plate('ui/common/white')),
  figureStage(TOP + 196, 'ui/bg/bg_hero_night', bookFigure('figure', { scale: 1.7 })),
  node('top', { size: [420, 76] }, fill({ top: 18 }), titleBar('')),
  node('help', { size: [64, 64] }, fill({ left: 18, top: 24 }), iconButton('helpBtn', 'ui/common/btn_help')),
  node('starPlace', { size: [180, 44] }, fill({ top: 98 }), starBar),
  node('price', { size: [0, 44] }, fill({ right: 130, top: 104 }), costList('costs')),
  node('readerPlace', { size: [76, 76] }, fill({ left: 28, bottom: TOP + 420 }), reader),
  node(
    'arrows',
    { size: [720, 0] },
    fill({ bottom: TOP + 330 }),
    iconButton('prevBtn', 'ui/common/arrow_left', { at: [-320, 0], scale: 1.3 }),
    iconButton('nextBtn', 'ui/common/arrow_right', { at: [320, 0], scale: 1.3 }),
  ),
  node(
    'shelf',
    { size: [WIDTH, CELL + 12] },
    fill({ bottom: TOP + 44 }),
    plate('ui/common/shade'),
    scrollList('books', { size: [WIDTH - 16, CELL] }, { type: 'horizontal', spacingX: 8 }, book, {
      itemClassName: 'CelestialBookListItem',
    }),
  ),
  node(
    'panelBox',
    { size: [WIDTH + 24, HEIGHT + 24] },
    fill({ bottom: BOTTOM - 12 }),
    plate('ui/common/window'),
    node(
      'tabLabelBar',
      { at: [0, HEIGHT / 2 + 10], size: [420, 76], scale: 0.8 },
      plate('ui/common/title_bar'),
      outlined('tabLabel', '', { at: [0, 4], size: [300, 52], fontSize: 34, color: GOLD }),
    ),
    node('host', { size: PANEL }, comp(SubViewHost)),
  ),
  node(
    'foot',
    { size: [720, 100] },
    fill({ bottom: 8 }),
    iconButton('closeBtn', 'ui/common/btn_back', { at: [-300, 0] }),
    tabBar('tabbar', { at: [52, 0], tab: [180, 84] }),
  ),
);
