import { FeatureId } from '../../../data/FeatureId';
import { RichText } from '../../../engine/components/RichText';
import { comp, node, ref } from '../../../engine/prefab';
import { headIcon } from '../../../player/head/HeadIcon.prefab';
import { itemGrid } from '../../../ui/common/item/itemPrefabs';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD, MUTED, PALE } from '../../../ui/prefabs/colors';
import { column, fill, row } from '../../../ui/prefabs/layouts';
import { layoutList } from '../../../ui/prefabs/lists';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { spine } from '../../../ui/prefabs/spine';
import { outlined, text } from '../../../ui/prefabs/texts';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { SpinePlayer, SpineQualityType } from '../../../ui/widgets/SpinePlayer';
import { WinnerItem } from './WinnerItem';

const player = (name: string) =>
  headIcon(name, {}, {}, outlined('playerName', '', { at: [0, -74], size: [220, 30], fontSize: 24 }));

/** With room for hats and crowns. */
const WINNER = 226;
const GROUND = -88;

const winner = node(
  'winner',
  { size: [124, WINNER] },
  comp(WinnerItem, { model: ref('winnerModel', SpinePlayer), best: ref('best') }),
  node('winnerShadow', { at: [0, GROUND], size: [110, 30] }, plate('ui/common/shadow')),
  node(
    'winnerModel',
    { at: [0, GROUND], scale: 0.9 },
    comp(SpinePlayer, { defaultAction: 'shengli', spineQuality: SpineQualityType.HIGH }),
  ),
  node('best', { at: [0, GROUND - 18], scale: 0.46 }, picture('battle/ui/mvp')),
);

export default node(
  'BattleResultView',
  { size: [720, 1280] },
  fill(),
  node(
    'closeArea',
    { size: [720, 1280], opacity: 200 },
    fill(),
    plate('ui/common/black'),
    comp(ScaleButton, { Scale: 1 }),
  ),
  node('band', { size: [720, 200] }, plate('battle/ui/fight_band_dark')),
  node(
    'title',
    node(
      'win',
      spine('light', 'gold_light', { scale: 2.6 }, 'idle2'),
      spine('winSpine', 'battle_victory', { scale: 1.4 }),
    ),
    node('lose', spine('loseSpine', 'battle_defeat', { scale: 1.2 })),
  ),
  node(
    'content',
    { size: [640, 0] },
    column(18),
    node(
      'versus',
      { size: [640, 160] },
      node('heads', { at: [0, 20] }, row(180), player('head1'), player('head2')),
      node('vs', { scale: 0.8 }, picture('battle/ui/vs')),
    ),
    layoutList('winners', { size: [0, WINNER] }, { type: 'horizontal', spacingX: 2 }, winner, {
      itemComponentName: 'WinnerItem',
    }),
    node(
      'scores',
      { color: PALE },
      comp(RichText, { fontSize: 28, lineHeight: 40, maxWidth: 640, horizontalAlign: 'center' }),
    ),
    node(
      'gp_reward',
      { size: [640, 0] },
      column(14),
      outlined('rewardTitle', '战斗奖励', { fontSize: 28, color: GOLD }),
      itemGrid('rewards', { perRow: 5 }),
    ),
    node(
      'gp_improve',
      { size: [640, 0] },
      column(18),
      outlined('improveTitle', '提升实力，再来一战', { fontSize: 28, color: GOLD }),
      node(
        'ways',
        { size: [0, 72] },
        row(40),
        button(`way${FeatureId.Hero}`, '角色'),
        button(`way${FeatureId.Equip}`, '装备', { color: 'green' }),
      ),
    ),
  ),
  node(
    'bottom',
    { at: [0, -500], size: [720, 200] },
    fill({ bottom: 60, left: 0, right: 0 }),
    outlined('countdown', '', { at: [0, 84], fontSize: 24, color: GOLD }),
    node(
      'buttons',
      { size: [0, 72] },
      row(28),
      button('statsBtn', '统计', { size: [170, 72], color: 'blue' }),
      button('replayBtn', '回放', { size: [170, 72], color: 'purple' }),
      button('continueBtn', '继续', { size: [170, 72] }),
      button('gmBtn', 'GM', { size: [90, 72], color: 'grey' }),
    ),
    text('closeTip', '点击空白处关闭', { at: [0, -70], fontSize: 24, color: MUTED }),
  ),
);
