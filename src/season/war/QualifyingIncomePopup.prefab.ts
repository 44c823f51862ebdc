import { ResPath } from '../../core/res/ResPath';
import { comp, node, ref } from '../../engine/prefab';
import { itemGrid } from '../../ui/common/item/itemPrefabs';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { columnPopup, panel } from '../../ui/prefabs/frames';
import { layoutList } from '../../ui/prefabs/lists';
import { sprite } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { QualifyingIncomeRateItem } from './QualifyingIncomeRateItem';

const rate = node(
  'rate',
  { size: [220, 48] },
  comp(QualifyingIncomeRateItem, { icon: ref('rateIcon', GameSprite), rate: ref('rateTxt', GameLabel) }),
  sprite('rateIcon', { at: [-84, 0], size: [44, 44] }),
  text('rateTxt', '', { at: [-50, 0], size: [160, 40], fontSize: 26, color: GOLD, ...left }),
);

export default columnPopup(
  'QualifyingIncomePopup',
  '挂机奖励',
  { width: 600, spacing: 20 },
  node(
    'hoard',
    { size: [560, 230] },
    node(
      'chest',
      { at: [0, -90], scale: 1.2 },
      comp(SpinePlayer, { source: ResPath.spinePath('hoard'), defaultAction: 'daiji' }),
    ),
  ),
  layoutList('rates', { size: [0, 48] }, { type: 'horizontal', spacingX: 16 }, rate, {
    itemComponentName: 'QualifyingIncomeRateItem',
  }),
  panel(
    'gathered',
    { size: [544, 220] },
    text('caption', '已积攒', { at: [-60, 78], fontSize: 24, color: MUTED }),
    outlined('time', '', { at: [50, 78], fontSize: 28 }),
    itemGrid('rewards', { at: [0, -22] }),
  ),
  button('getBtn', '领 取', { color: 'green' }),
);
