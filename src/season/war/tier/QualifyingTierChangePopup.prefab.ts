import { comp, node, ref } from '../../../engine/prefab';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { behindNotch, fill } from '../../../ui/prefabs/layouts';
import { layoutList } from '../../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../../ui/prefabs/pictures';
import { left, outlined, right, text } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { QualifyingIncomeCompareItem } from './QualifyingIncomeCompareItem';
import { tierBadge } from './tierBadgePrefab';

const rise = node(
  'rise',
  { size: [520, 60] },
  comp(QualifyingIncomeCompareItem, {
    icon: ref('riseIcon', GameSprite),
    before: ref('riseBefore', GameLabel),
    after: ref('riseAfter', GameLabel),
  }),
  plate('ui/common/shade'),
  sprite('riseIcon', { at: [-220, 0], size: [52, 52] }),
  text('riseBefore', '', { at: [-6, 0], size: [170, 40], fontSize: 26, ...right }),
  node('riseArrow', { at: [30, 0], scale: 0.6 }, picture('ui/common/arrow_right')),
  text('riseAfter', '', { at: [66, 0], size: [180, 40], fontSize: 28, color: '#9dff6a', ...left }),
);

export default node(
  'QualifyingTierChangePopup',
  { size: [720, 1280] },
  fill(),
  node('closeArea', { size: [720, 1280] }, behindNotch, comp(ScaleButton, { Scale: 1 })),
  tierBadge('badge', { at: [0, 170], scale: 1.5, isWhole: true, stars: 'arc' }),
  node(
    'incomes',
    { at: [0, -290], active: false },
    outlined('incomesTitle', '挂机收益提升', { at: [0, 90], fontSize: 32, color: GOLD }),
    layoutList('rises', { at: [0, -20] }, { type: 'vertical', spacingY: 8 }, rise, {
      itemComponentName: 'QualifyingIncomeCompareItem',
    }),
  ),
  outlined('hint', '点击空白处关闭', { at: [0, -480], fontSize: 24, color: MUTED, active: false }),
);
