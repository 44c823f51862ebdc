import { FeatureId } from '../../data/FeatureId';
import { comp, node, ref } from '../../engine/prefab';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { panel } from '../../ui/prefabs/frames';
import { row } from '../../ui/prefabs/layouts';
import { layoutList } from '../../ui/prefabs/lists';
import { spine } from '../../ui/prefabs/spine';
import { outlined, text } from '../../ui/prefabs/texts';
import { ResultRewardCell } from './ResultRewardCell';

const rewardCell = node(
  'cell',
  { size: [110, 110] },
  comp(ResultRewardCell, { item: ref('reward', ItemIcon) }),
  itemIcon('reward', {}, { touchEnabled: true }),
);

const TITLE = { at: [0, 74], fontSize: 26, color: GOLD } as const;

export default node(
  'BossStageResultPopup',
  { size: [720, 700] },
  node(
    'win',
    spine('img2', 'gold_light', { at: [0, 150], scale: 1.6 }),
    spine('img1', 'battle_victory', { at: [0, 150] }),
    panel(
      'gp_reward',
      { at: [0, -110], size: [720, 200] },
      outlined('rewardTitle', '挂机收益', TITLE),
      layoutList('rewards', { at: [0, -20] }, { type: 'horizontal', spacingX: 16 }, rewardCell, {
        itemComponentName: 'ResultRewardCell',
      }),
    ),
  ),
  node(
    'lose',
    spine('loseImg2', 'blue_light', { at: [0, 150], scale: 1.6 }),
    spine('loseImg1', 'battle_defeat', { at: [0, 150] }),
    panel(
      'gp_improve',
      { at: [0, -110], size: [720, 200] },
      outlined('improveTitle', '提升实力', TITLE),
      node(
        'ways',
        { at: [0, -20] },
        row(40),
        button(`way${FeatureId.Hero}`, '角色', { color: 'green' }),
        button(`way${FeatureId.Equip}`, '装备', { color: 'green' }),
      ),
    ),
  ),
  node(
    'gp_recording',
    { at: [0, -266] },
    row(30),
    button('statsBtn', '统计', { size: [170, 72], color: 'blue' }),
    button('replayBtn', '回放', { size: [170, 72], color: 'purple' }),
  ),
  text('lb_close', '', { at: [0, -330], fontSize: 24, color: MUTED }),
);
