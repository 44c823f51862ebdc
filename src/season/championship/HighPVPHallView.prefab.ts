import { podiumPlace } from '../../arena/rank/seatPrefabs';
import { RichText } from '../../engine/components/RichText';
import { comp, node, ref } from '../../engine/prefab';
import { rankRow } from '../../ui/common/rank/rankPrefabs';
import { button, iconButton, sideButton } from '../../ui/prefabs/buttons';
import { GOLD, MUTED, PALE } from '../../ui/prefabs/colors';
import { background, titleBar } from '../../ui/prefabs/frames';
import { column, fill, row } from '../../ui/prefabs/layouts';
import { scrollList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';

/** What the menu bar and the buttons above it take. */
const FOOT = 250;
/** The height of a line that is put together from several texts. */
const LINE = 38;

const running = (name: string, string?: string) => outlined(name, string, { fontSize: 28, color: '#6cffa3' });

const ranking = scrollList('ranking', { size: [616, 500] }, { type: 'vertical', spacingY: 6 }, rankRow('row'), {
  itemClassName: 'RankItem',
  emptyTip: ref('emptyTip'),
});
ranking.components.push(fill({ top: 400, bottom: FOOT + 16, centerX: 0 }));

export default node(
  'HighPVPHallView',
  { size: [720, 1280] },
  fill(),
  background('ui/bg/bg_night_heaven'),
  node(
    'top',
    { size: [720, 90] },
    fill({ top: 18 }),
    titleBar('决战九霄'),
    iconButton('helpBtn', 'ui/common/btn_help', { at: [310, 0] }),
  ),
  node(
    'standing',
    { size: [600, 0], anchor: [0.5, 1] },
    fill({ top: 124 }),
    plate('ui/common/shade'),
    column(6, 20),
    outlined('areaTxt', '', { fontSize: 24, color: MUTED }),
    outlined('stageTitle', '', { fontSize: 44, color: GOLD }),
    outlined('stageLb', '', { fontSize: 30 }),
    node(
      'season',
      column(8),
      node(
        'phase',
        { size: [0, LINE] },
        row(),
        running('midLb2'),
        running('dot1', '.'),
        running('dot2', '.'),
        running('dot3', '.'),
      ),
      node(
        'draw',
        { size: [0, LINE] },
        row(8),
        outlined('countdownTitle', '分组倒计时：', { fontSize: 24, color: MUTED }),
        outlined('countdown', '', { fontSize: 30 }),
      ),
    ),
    node(
      'rest',
      column(8),
      node('notice', { color: PALE }, comp(RichText, { fontSize: 24 })),
      outlined('tittle2', '', { fontSize: 24, color: MUTED }),
    ),
  ),
  node(
    'champion',
    outlined('championTitle', '上届总冠军', { at: [0, 120], fontSize: 34, color: GOLD }),
    podiumPlace('best', { at: [0, -230], scale: 1.8 }),
  ),
  node(
    'field',
    { size: [640, 520] },
    fill({ top: 390, bottom: FOOT + 6, centerX: 0 }),
    plate('ui/common/panel'),
    text('emptyTip', '暂无排名', { fontSize: 26, color: MUTED }),
  ),
  ranking,
  node(
    'bottom',
    { size: [720, 120] },
    fill({ bottom: FOOT - 120 }),
    iconButton('closeBtn', 'ui/common/btn_back', { at: [-300, 0] }),
    sideButton('champions', '历届冠军', 'ui/main/btn_crown', { at: [-190, 0] }),
    button('enterBtn', '', { at: [0, 0], size: [240, 88], fontSize: 34 }),
    sideButton('shop', '天命商店', 'ui/main/btn_shop', { at: [190, 0] }),
    sideButton('lineup', '布阵', 'ui/main/btn_team', { at: [300, 0] }),
  ),
);
