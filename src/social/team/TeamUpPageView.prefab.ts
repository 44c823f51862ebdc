import { Color } from '../../engine/Color';
import { comp, node, ref } from '../../engine/prefab';
import { headIcon } from '../../player/head/HeadIcon.prefab';
import { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { button } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { panel, sceneFrame } from '../../ui/prefabs/frames';
import { fill, row } from '../../ui/prefabs/layouts';
import { layoutList } from '../../ui/prefabs/lists';
import { picture, plate } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { ColorBlinkComponent } from '../../ui/widgets/ColorBlinkComponent';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { TeamUpPlaceItem } from './TeamUpPlaceItem';

const PANEL = [680, 330] as const;

const place = node(
  'place',
  { size: [120, 150] },
  comp(TeamUpPlaceItem, {
    head: ref('head', HeadIconComponent),
    nameLb: ref('nameLb', GameLabel),
    empty: ref('empty'),
  }),
  headIcon('head', { at: [0, 16], scale: 0.95 }),
  node(
    'empty',
    { at: [0, 16], size: [104, 104] },
    plate('ui/common/cell_empty'),
    node(
      'plus',
      picture('ui/common/btn_plus'),
      comp(ColorBlinkComponent, { color_1: new Color(), color_2: new Color(255, 255, 255, 0), interval: 2 }),
    ),
  ),
  text('nameLb', '', { at: [0, -56], size: [116, 30], fontSize: 22 }),
);

export default sceneFrame(
  'TeamUpPageView',
  '我的队伍',
  'ui/bg/bg_night_camp_meadow',
  panel(
    'inTeam',
    { at: [0, 40], size: PANEL },
    outlined('teamName', '', { at: [0, 126], size: [480, 44], fontSize: 32, color: GOLD }),
    node(
      'powerLine',
      { at: [0, 82], size: [0, 34] },
      row(8),
      text('powerCaption', '队伍战力', { fontSize: 24 }),
      text('power', '', { fontSize: 24, color: GOLD }),
    ),
    layoutList('places', { at: [0, -50] }, { type: 'horizontal', spacingX: 8 }, place),
  ),
  panel('noTeam', { at: [0, 40], size: PANEL }, text('advice', '还没有队伍，去组队大厅找道友同行', { fontSize: 26 })),
  node(
    'ways',
    { size: [0, 72] },
    fill({ bottom: 130, centerX: 0 }),
    row(16),
    button('memberBtn', '队员'),
    button('hallBtn', '组队大厅', { color: 'blue' }),
    button('settingBtn', '队伍设置', { color: 'blue' }),
  ),
);
