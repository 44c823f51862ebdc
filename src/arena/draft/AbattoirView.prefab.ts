import { actPage } from '../../activity/view/actPage';
import { ResPath } from '../../core/res/ResPath';
import { comp, node, type PrefabNode } from '../../engine/prefab';
import { itemGrid } from '../../ui/common/item/itemPrefabs';
import { button, costButton, iconButton, sideButton } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { panel } from '../../ui/prefabs/frames';
import { fill, row } from '../../ui/prefabs/layouts';
import { picture, plate } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';

const WINS = 7;
const LOSSES = 3;
const WIDTH = 684;
const STEP = 90;

/** The place of a victory, and what shines there when it is won. */
const win = (i: number): PrefabNode[] => {
  const at = [(i - (WINS - 1) / 2) * STEP, Math.abs(i - (WINS - 1) / 2) * -14] as const;
  return [
    node(
      `place${i + 1}`,
      { at, size: [80, 80] },
      plate('ui/common/cell_empty'),
      outlined('placeText', String(i + 1), { fontSize: 30, color: MUTED }),
    ),
    node(
      `win${i + 1}`,
      { at, scale: 0.6 },
      comp(SpinePlayer, { source: ResPath.effectPath('medal_gold_shine'), defaultAction: 'daiji' }),
      node('medal', { scale: 1.3 }, picture('icon/season')),
    ),
  ];
};

const life = (i: number): PrefabNode =>
  node(`lose${i + 1}`, { at: [40 + i * 56, -106] }, picture('ui/common/attr_life'));

const fact = (name: string, caption: string, x: number): PrefabNode =>
  node(
    `${name}Fact`,
    { at: [x, 0], size: [200, 80] },
    text(`${name}Caption`, caption, { at: [0, 18], fontSize: 22, color: MUTED }),
    outlined(name, '', { at: [0, -16], size: [196, 40], fontSize: 30, color: GOLD }),
  );

const page = actPage(
  'AbattoirView',
  'arena',
  node(
    'content',
    { size: [720, 830] },
    fill({ top: 240 }),
    panel(
      'road',
      { at: [0, 270], size: [WIDTH, 290] },
      node(
        'light',
        { at: [0, 108], scale: [1.6, 0.7], opacity: 90 },
        comp(SpinePlayer, { source: ResPath.effectPath('gold_light'), defaultAction: 'daiji' }),
      ),
      outlined('winCaption', '当前已胜利：', { at: [-40, 110], fontSize: 26 }),
      outlined('winTimes', '', { at: [80, 110], fontSize: 30, color: GOLD }),
      node('places', { at: [0, 30], size: [0, 0] }, ...Array.from({ length: WINS }, (_, i) => win(i)).flat()),
      text('loseCaption', '剩余失败次数:', { at: [-80, -106], fontSize: 24 }),
      ...Array.from({ length: LOSSES }, (_, i) => life(i)),
      node(
        'loseEffect',
        { scale: 0.5 },
        comp(SpinePlayer, { source: ResPath.effectPath('slash_red'), defaultAction: 'animation' }),
      ),
    ),
    panel(
      'facts',
      { at: [0, 70], size: [WIDTH, 92] },
      fact('rankTxt', '当前排名', -220),
      fact('scoreTxt', '当前积分', 0),
      fact('maxWinTxt', '最高连胜', 220),
    ),
    panel(
      'reward',
      { at: [0, -70], size: [WIDTH, 172] },
      text('rewardCaption', '当前战绩奖励', { at: [0, 64], fontSize: 24, color: MUTED }),
      itemGrid('rewardList', { at: [0, -18], perRow: 5 }),
    ),
    node(
      'buyRow',
      { at: [0, -180], size: [0, 36] },
      row(0),
      text('buyCaption', '今日可购买次数：', { fontSize: 22, color: MUTED }),
      text('buyTimeTxt', '', { fontSize: 22 }),
    ),
    button('formationBtn', '布 阵', { at: [-240, -260], size: [170, 76] }),
    costButton('challengeBtn', '挑 战', { at: [0, -260], size: [250, 96], fontSize: 30 }),
    node(
      'tickets',
      { at: [0, -330], size: [0, 36] },
      row(0),
      text('challengeTimeTxtTips', '次数：', { fontSize: 24 }),
      text('challengeTimeTxt', '', { fontSize: 24, color: GOLD }),
    ),
    iconButton('closeBtn', 'ui/common/btn_back', { at: [-300, -340] }),
  ),
  node(
    'ways',
    { size: [300, 96] },
    fill({ top: 130, right: 30 }),
    sideButton('rank', '排行', 'icon/rank', { at: [-94, 0] }),
    sideButton('rewardDetail', '奖励预览', 'icon/gift', { at: [0, 0] }),
    sideButton('help', '说明', 'icon/info', { at: [94, 0] }),
  ),
);

export default page;
