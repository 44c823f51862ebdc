import { comp, node } from '../../engine/prefab';
import { heroModel } from '../../hero/model/heroModelPrefab';
import { emptyTip, rankList, rankRow } from '../../ui/common/rank/rankPrefabs';
import { button, costButton, iconButton, sideButton } from '../../ui/prefabs/buttons';
import { GOLD, INK, MUTED } from '../../ui/prefabs/colors';
import { background, titleBar } from '../../ui/prefabs/frames';
import { fill } from '../../ui/prefabs/layouts';
import { plate } from '../../ui/prefabs/pictures';
import { left, outlined, right, text } from '../../ui/prefabs/texts';
import { TweenHolder } from '../../ui/widgets/TweenHolder';

/** 噬魂魔尊, who leads the last wave. */
const DEMON = 41000920;

const ranks = rankList(206, 430, rankRow('cell'), 'RankItem');
ranks.components.push(fill({ top: 74, bottom: 14, centerX: 0 }));

export default node(
  'CanyonView',
  { size: [720, 1280] },
  fill(),
  background('ui/bg/bg_abyss_invasion'),
  node(
    'top',
    { size: [720, 90] },
    fill({ top: 18 }),
    titleBar('妖邪入侵'),
    iconButton('helpBtn', 'ui/common/btn_help', { at: [310, 0] }),
  ),
  node(
    'scene',
    { size: [720, 460] },
    fill({ top: 118 }),
    heroModel('demon', { at: [180, -190], scale: 1.3 }, { code: DEMON }),
    heroModel('figure', { at: [-190, -190], scale: 1.1 }),
    node(
      'bubble',
      { at: [-150, 110], size: [300, 84], opacity: 0 },
      plate('ui/common/panel_light'),
      comp(TweenHolder),
      text('speech', '妖邪来犯，随我迎战！', { size: [272, 60], fontSize: 24, color: INK }),
    ),
    node(
      'times',
      { at: [0, 196], size: [680, 56] },
      plate('ui/common/shade'),
      text('countdownTitle', '', { at: [-324, 0], size: [150, 34], ...left, fontSize: 22, color: MUTED }),
      outlined('countdown', '', { at: [-170, 0], size: [170, 36], ...left, fontSize: 26 }),
      outlined('entries', '', { at: [262, 0], size: [220, 36], ...right, fontSize: 26, color: GOLD }),
      button('btn_add', '+', { at: [304, 0], size: [56, 52], fontSize: 34, color: 'green' }),
    ),
    outlined('wave', '', { at: [0, -176], fontSize: 44, color: GOLD }),
  ),
  node(
    'ranking',
    { size: [656, 0] },
    fill({ top: 590, bottom: 170, centerX: 0 }),
    plate('ui/common/panel'),
    node(
      'own',
      { size: [616, 56] },
      fill({ top: 10, centerX: 0 }),
      outlined('rank_lb', '', { at: [-300, 0], size: [300, 36], ...left, fontSize: 26, color: GOLD }),
      outlined('ownWaves', '', { at: [300, 0], size: [240, 36], ...right, fontSize: 26 }),
    ),
    ranks,
    emptyTip(0),
  ),
  node(
    'bottom',
    { size: [720, 150] },
    fill({ bottom: 12 }),
    iconButton('closeBtn', 'ui/common/btn_back', { at: [-300, 0] }),
    costButton('enterBtn', '进入闯关', { size: [300, 100], fontSize: 30 }),
    sideButton('rank', '排行', 'ui/main/btn_crown', { at: [300, 0] }),
  ),
);
