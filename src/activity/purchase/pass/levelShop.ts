import type { PrefabNode } from '../../../engine/prefab';
import { dialogFrame } from '../../../ui/common/dialog/dialogFrame';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { numStepper } from '../../../ui/common/stepper/stepperPrefab';
import { costButton } from '../../../ui/prefabs/buttons';
import { INK } from '../../../ui/prefabs/colors';
import { scrollList } from '../../../ui/prefabs/lists';
import { text } from '../../../ui/prefabs/texts';

/** Of an `ActPassAddLevelPopup`. */
export const levelShop = (name: string): PrefabNode =>
  dialogFrame(
    name,
    '兑换等级',
    600,
    text('caption', '战令等级提升至', { fontSize: 24, color: INK }),
    text('lb_use', '', { fontSize: 44, color: INK }),
    scrollList(
      'rewards',
      { size: [540, 124] },
      { type: 'horizontal', spacingX: 10 },
      itemIcon('thing', {}, { touchEnabled: true }),
      { itemClassName: 'ItemIcon', alignCenter: true },
    ),
    numStepper('stepper'),
    costButton('btn_buy', '购 买', { color: 'green' }),
  );
